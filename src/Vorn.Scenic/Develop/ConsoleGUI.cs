namespace Vorn.Scenic;

/// <summary>The console's command line and the choice of its log, whatever shows them.</summary>
public sealed class ConsoleGUI(ConsoleHandler console)
{
    public const int MaxAutocompleteCommands = 3;

    private static readonly Color32 selectedCommandColor = new(12, 255, 0), warningColor = new(255, 235, 4), errorColor = new(255, 64, 56);

    private IReadOnlyList<ConsoleCommand> autocompleteList = [];
    private int selectedCommand = -1, selectedHistoryCommand = -1;
    private ConsoleLogType activeLogTypes;

    public string CommandString { get; private set; } = "";

    /// <summary>The entries that were last shown, by "log_" and their place in the log.</summary>
    public Dictionary<string, string> LogOutput { get; } = [];

    /// <summary>How many entries of each type there were, shown or not.</summary>
    public Dictionary<ConsoleLogType, LogInfo> LogInfos { get; private set; } = [];

    public static string GetCommandNameWithParams(ConsoleCommand? command) =>
        command is null ? "" : $"{command.Name} {command.DefaultParameters}";

    public void SetLogTypes(ConsoleLogType types)
    {
        activeLogTypes = types;
        LogInfos = new()
        {
            [ConsoleLogType.Debug] = new("Debug"),
            [ConsoleLogType.Info] = new("Info(log)"),
            [ConsoleLogType.Warning] = new("Warnings"),
            [ConsoleLogType.Error] = new("Errors"),
            [ConsoleLogType.InternalInfo] = new("Internal Info"),
            [ConsoleLogType.InternalError] = new("Internal Error"),
        };
    }

    public bool LogTypeIsActive(ConsoleLogType type) => activeLogTypes != ConsoleLogType.None && activeLogTypes.HasFlag(type);

    /// <returns>Whether it is shown now.</returns>
    public bool ToggleLogType(ConsoleLogType type)
    {
        bool show = !LogTypeIsActive(type);
        activeLogTypes = show ? activeLogTypes | type : activeLogTypes ^ type;
        return show;
    }

    public void ClearLog()
    {
        lock (console.LogEntries)
            console.LogEntries.Clear();
    }

    /// <summary>A blank at the end takes the first completion.</summary>
    public void SetCommandString(string text)
    {
        if (text == CommandString)
            return;

        CommandString = autocompleteList.Count > 0 && text.EndsWith(' ') ? GetCommandNameWithParams(autocompleteList[0]) : text;
        autocompleteList = console.GetAutocompleteList(CommandString);
        selectedCommand = -1;
    }

    public void Execute()
    {
        console.Execute(CommandString);
        SetCommandString("");
    }

    public void HandleKeyRelease(Keys key)
    {
        switch (key)
        {
            case Keys.Tab:
                SetCommandString(console.GetNearestAutoComplete(CommandString));
                break;
            case Keys.Up or Keys.Down:
                Select(key == Keys.Up ? -1 : 1);
                break;
            case Keys.Enter when selectedCommand < 0:
                Execute();
                break;
            case Keys.Enter:
                Replace(GetCommandNameWithParams(autocompleteList[selectedCommand]));
                break;
        }
    }

    /// <param name="write">Gets key, lines and colour of each entry that is shown.</param>
    /// <param name="color">Of all but warnings and errors.</param>
    public void WriteToConsoleLog(Action<string, string[], Color32> write, Color32 color)
    {
        LogOutput.Clear();
        foreach (var info in LogInfos.Values)
            info.Counter = 0;
        lock (console.LogEntries)
        {
            foreach (var (index, entry) in console.LogEntries.Index())
            {
                LogInfos.GetValueOrDefault(entry.LogType)?.Counter += 1;
                if (!LogTypeIsActive(entry.LogType))
                    continue;

                string key = $"log_{index}", text = LogOutput[key] = entry.ToString();
                write(key, text.Split('\n'), entry.LogType switch
                {
                    ConsoleLogType.Warning => warningColor,
                    ConsoleLogType.Error or ConsoleLogType.InternalError => errorColor,
                    _ => color,
                });
            }
        }
    }

    /// <param name="write">Gets text and colour of each row of the completions.</param>
    public void DrawAutoCompleteLabel(Action<string, Color32> write, Color32 color)
    {
        foreach (var (row, command) in autocompleteList.Take(MaxAutocompleteCommands).Index())
            write(GetCommandNameWithParams(command), row == selectedCommand ? selectedCommandColor : color);
        if (autocompleteList.Count > MaxAutocompleteCommands)
            write("...", color);
    }

    private void Select(int step)
    {
        var history = console.CommandHistory;
        if (autocompleteList.Count > 0)
        {
            selectedCommand = Math.Clamp(selectedCommand + step, -1, Math.Min(MaxAutocompleteCommands, autocompleteList.Count) - 1);
        }
        else if (history.Count > 0)
        {
            selectedHistoryCommand = Math.Clamp(selectedHistoryCommand + step, -1, history.Count - 1);
            Replace(selectedHistoryCommand < 0 ? "" : history[selectedHistoryCommand]);
        }
    }

    /// <summary>A whole command needs no completions, and they would keep the arrows from the history.</summary>
    private void Replace(string line) => (CommandString, autocompleteList, selectedCommand) = (line, [], -1);

    public sealed class LogInfo(string name)
    {
        public string Name => name;

        public int Counter { get; set; }
    }
}
