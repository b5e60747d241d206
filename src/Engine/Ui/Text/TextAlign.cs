namespace Engine;

public enum TextAlign
{
    /// <summary>As the widget's pivot lies: text hung up at its left side begins there.</summary>
    Auto,
    Left,
    Center,
    Right,
}
