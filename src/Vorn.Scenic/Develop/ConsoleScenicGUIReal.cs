namespace Vorn.Scenic;

/// <summary>The window of the developer console.</summary>
public class ConsoleScenicGUIReal : SceneScript
{
    private static readonly Keys[] handledKeys = [Keys.Tab, Keys.Up, Keys.Down, Keys.Enter];

    public UiInput Line = null!;

    public UiButton Send = null!;

    /// <summary>Each gets copies of <see cref="Row"/>.</summary>
    public UIRepositionGrid Entries = null!, Completions = null!;

    public UiLabel Row = null!;

    public UiWidget CompletionBox = null!;

    private ConsoleGUI? gui;
    private int shownEntries = -1;

    protected override void OnCreate()
    {
        gui = new ConsoleGUI(ConsoleHandler.Instance);
        gui.SetLogTypes(ConsoleLogType.Error | ConsoleLogType.InternalInfo | ConsoleLogType.InternalError);
        Line.Passed = handledKeys.Aggregate(Keys.F12, (all, key) => all | key);
        Line.Changed.Add(() => Change(gui => gui.SetCommandString(Line.Text)));
        Send.Clicked.Add(() => Change(gui => gui.Execute()));
        ShowCompletions();
    }

    protected override void OnEnable()
    {
        if (gui != null)
            UiInput.Focused = Line;
    }

    protected override void OnUpdate()
    {
        foreach (var key in handledKeys)
        {
            if (UiInput.Focused == Line && Input.KeyReleased(key))
                Release(key);
        }

        var entries = ConsoleHandler.Instance.LogEntries;
        lock (entries)
        {
            if (shownEntries == entries.Count)
                return;
            shownEntries = entries.Count;
        }

        ShowLog();
    }

    private void Release(Keys key) => Change(gui => gui.HandleKeyRelease(key));

    private void Change(Action<ConsoleGUI> change)
    {
        change(gui!);
        // Setting the text moves the caret to its end.
        if (Line.Text != gui!.CommandString)
            Line.Text = gui.CommandString;
        UiInput.Focused = Line;
        ShowCompletions();
    }

    private void ShowCompletions()
    {
        int rows = 0;
        Completions.DestroyChildren();
        gui!.DrawAutoCompleteLabel((text, color) => AddRow(Completions, $"row{++rows}", text, color), Color32.White);
        CompletionBox.Object.SetActive(rows > 0);
        CompletionBox.Height = (rows * (Completions.CellHeight + Completions.Space)) + 4;
        Completions.Reposition();
    }

    private void ShowLog()
    {
        UiLabel? last = null;
        Entries.DestroyChildren();
        gui!.WriteToConsoleLog(
            (key, lines, color) => last = AddRow(Entries, key, string.Join('\n', lines).TrimEnd(), color), Color32.White);
        Entries.Reposition();
        if (last != null)
            Entries.Object.GetAbove<UiScrollView>()?.SpringTo(last.Transform);
    }

    private UiLabel AddRow(UIRepositionGrid list, string name, string text, Color32 color)
    {
        var label = Row.Object.Clone(list.Object).Get<UiLabel>()!;
        (label.Object.Name, label.Text, label.Color) = (name, text, color);
        label.Object.SetActive(true);
        return label;
    }
}
