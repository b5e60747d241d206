namespace Engine;

/// <summary>One letter of a font. Lengths are in ems, the box is around the pen on the baseline.</summary>
public readonly record struct Glyph(float Advance, Rect Box, Rect Source)
{
    public bool IsBlank => Box.Right <= Box.Left;
}
