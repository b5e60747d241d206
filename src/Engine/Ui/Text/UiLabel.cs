using System.Numerics;

namespace Engine;

/// <summary>
/// A text. Without a width it is as wide as its longest line; with one it wraps there, and with a height too it gets
/// smaller until it fits. "[RRGGBB]words[-]" colours, "{name}" is a picture, a no-break space keeps words together.
/// </summary>
public sealed partial class UiLabel : UiWidget
{
    // None while the letters stand in the buffer and nobody has asked for them as a string.
    [Kept] private string? text = "";
    private char[] buffer = [];
    private int written;

    public UiLabel() => Color = default;

    public string Text { get => text ??= new(Letters); set => Set(ref text, value); }

    /// <summary>Gives all that the label leaves open: font, size, colours.</summary>
    [field: Kept] public string Style { get; set => Set(ref field, value); } = "";

    [field: Kept] public string Font { get; set => Set(ref field, value); } = "";

    /// <summary>Height of a line of capitals and small letters, in UI units.</summary>
    [field: Kept] public float FontSize { get; set => Set(ref field, value); }

    [field: Kept] public TextAlign Align { get; set => Set(ref field, value); }

    /// <summary>0 sets no limit. A text with too many lines gets smaller.</summary>
    [field: Kept] public int MaxLines { get; set => Set(ref field, value); }

    /// <summary>From one baseline to the next, as a share of the font size.</summary>
    [field: Kept] public float LineHeight { get; set => Set(ref field, value); } = 1.25f;

    [field: Kept] public Color32 Outline { get; set => Set(ref field, value); }

    /// <summary>As a share of the font size, at most 0.16.</summary>
    [field: Kept] public float OutlineWidth { get; set => Set(ref field, value); } = 0.08f;

    [field: Kept] public Color32 Shadow { get; set => Set(ref field, value); }

    /// <summary>As a share of the font size.</summary>
    [field: Kept] public Vector2 ShadowOffset { get; set => Set(ref field, value); } = new(0, -0.05f);

    /// <summary>Off where players type: their brackets and braces are letters.</summary>
    [field: Kept] public bool Markup { get; set => Set(ref field, value); } = true;

    /// <summary>Width and height of the letters as they are shown.</summary>
    public Vector2 PrintedSize
    {
        get
        {
            Measure();
            return printed;
        }
    }

    /// <summary>Where the letters stand, around the label's position.</summary>
    public Rect PrintedBox
    {
        get
        {
            var (box, half) = (Box, PrintedSize / 2);
            var middle = box.Center + new Vector2(Side, Pivot.Direction().Y) * (new Vector2(box.Width, box.Height) / 2 - half);
            return new Rect(middle.X - half.X, middle.Y - half.Y, middle.X + half.X, middle.Y + half.Y);
        }
    }

    /// <summary>The share of its font size that is left after shrinking.</summary>
    public float Shrinkage => PrintedFontSize / WantedSize;

    /// <summary>Even at its smallest the text does not fit its room.</summary>
    public bool IsCut
    {
        get
        {
            Measure();
            return overflows;
        }
    }

    /// <summary>The font size after shrinking.</summary>
    public float PrintedFontSize
    {
        get
        {
            Measure();
            return size;
        }
    }

    /// <summary>The font size before shrinking.</summary>
    internal float WantedSize => FontSize > 0 ? FontSize : Template?.FontSize is > 0 and var inherited ? inherited : UsualSize;

    internal DistanceFont Face => UiSkin.Font(FaceName);

    internal string FaceName => Font.Length > 0 ? Font : Template?.Font is { Length: > 0 } font ? font : UiSkin.UsualFont;

    private protected override Vector2 NativeSize => PrintedSize;

    private UiLabel? Template => Style.Length > 0 ? UiSkin.Style(Style) : null;

    private ReadOnlySpan<char> Letters => text is null ? buffer.AsSpan(0, written) : text;

    /// <summary>Sets the text without making a string of it, for what changes while the game rests.</summary>
    public void Write(ReadOnlySpan<char> letters)
    {
        if (letters.SequenceEqual(Letters))
            return;

        if (buffer.Length < letters.Length)
            buffer = new char[2 * letters.Length];
        letters.CopyTo(buffer);
        (text, written) = (null, letters.Length);
        Changed();
    }
}
