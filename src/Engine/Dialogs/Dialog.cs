namespace Engine;

/// <param name="Answer">Gets the number of the button; null when the dialog was given up.</param>
internal sealed record Dialog(string Title, string Text, string[] Buttons, Action<int?> Answer)
{
    public bool Cancelable { get; init; }

    /// <summary>The text to type, where one is asked for.</summary>
    public TextField? Line { get; init; }

    public string Hint { get; init; } = "";
}
