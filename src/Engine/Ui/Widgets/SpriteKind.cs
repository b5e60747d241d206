namespace Engine;

public enum SpriteKind
{
    /// <summary>Sliced where the picture has a border. Other pictures are shown whole within the widget's size.</summary>
    Auto,

    /// <summary>In its own size.</summary>
    Simple,

    /// <summary>Stretched to the widget's size; the border keeps its own.</summary>
    Sliced,
}
