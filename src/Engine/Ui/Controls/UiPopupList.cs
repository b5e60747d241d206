using System.Numerics;

namespace Engine;

/// <summary>
/// Shows the chosen one of several texts; a click opens the others. The rows are copies of one that lies hidden in the list.
/// </summary>
public sealed class UiPopupList : SceneScript, IPointer
{
    public string[] Items = [];

    public UiLabel? Label;

    /// <summary>Hidden until the player opens it. Give it a panel of a greater depth.</summary>
    public SceneObject? List;

    /// <summary>A hidden object in the list with a button and a label.</summary>
    public SceneObject? Row;

    public float RowHeight = 20;

    /// <summary>Name of a method without parameters on this object or above; each choice calls it.</summary>
    public string Calls = "";

    private static UiPopupList? last;

    private readonly List<SceneObject> rows = [];

    internal static UiPopupList? Opened => last is { IsOpen: true } ? last : null;

    public List<Action> Changed { get; } = [];

    [field: Kept]
    public string Value
    {
        get;
        set
        {
            field = value;
            Label?.Text = value;
        }
    } = "";

    public bool IsOpen => List is { Active: true };

    public void Open()
    {
        if (List == null || Row == null)
            return;
        Close();
        for (int i = 0; i < Items.Length; i++)
            rows.Add(MakeRow(Row, Items[i], i));
        List.SetActive(true);
        last = this;
    }

    public void Close()
    {
        List?.SetActive(false);
        foreach (var row in rows)
            row.Destroy();
        rows.Clear();
    }

    /// <summary>Escape only closes the list; the window stays open.</summary>
    internal void Type(InputState input)
    {
        if ((input.KeysDown & Keys.Escape) == 0)
            return;
        Close();
        input.KeysDown &= ~Keys.Escape;
    }

    void IPointer.OnClick()
    {
        if (IsOpen)
            Close();
        else
            Open();
    }

    protected override void OnCreate()
    {
        Row?.SetActive(false);
        List?.SetActive(false);
        Label?.Text = Value;
    }

    protected override void OnUpdate()
    {
        if (IsOpen && Input.MouseDown && (UiEvents.Pressed ?? UiEvents.Hovered)?.IsWithin(Object) != true)
            Close();
    }

    protected override void OnDisable() => Close();

    private SceneObject MakeRow(SceneObject template, string text, int index)
    {
        var row = template.Clone(template.Parent);
        row.Transform.LocalPosition += new Vector3(0, -RowHeight * index, 0);
        row.GetBelow<UiLabel>(inactive: true)?.Text = text;
        row.GetBelow<UiButton>(inactive: true)?.Clicked.Add(() => Choose(text));
        row.SetActive(true);
        return row;
    }

    private void Choose(string text)
    {
        Close();
        if (text == Value)
            return;
        Value = text;
        Changed.Send(this, Calls);
    }
}
