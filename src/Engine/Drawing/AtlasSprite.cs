using System.Numerics;

namespace Engine;

/// <summary>A named picture on a page of an atlas. All lengths but <see cref="PixelSize"/> are in pixels.</summary>
/// <param name="Pixels">Its place on the page, from the lower left corner.</param>
/// <param name="Border">What keeps its size when the picture is stretched as nine slices.</param>
/// <param name="Padding">
/// Clear room that belongs to the sprite but not to the picture; negative where outline and shadow stick out of the sprite's box.
/// </param>
/// <param name="Pivot">From the lower left corner of the picture.</param>
/// <param name="PixelSize">In units of the user interface; in the world a hundred of them are one unit.</param>
public sealed record AtlasSprite(string Name, Texture Texture, RectInt Pixels, Edges Border, Edges Padding, Vector2 Pivot, float PixelSize)
{
    /// <summary>The picture's place in its texture, from 0 to 1.</summary>
    public Rect Source => new(
        (float)Pixels.X / Texture.Width, (float)Pixels.Y / Texture.Height,
        (float)(Pixels.X + Pixels.Width) / Texture.Width, (float)(Pixels.Y + Pixels.Height) / Texture.Height);

    /// <summary>What a layout measures: picture and padding, in units of the user interface.</summary>
    public Vector2 Size =>
        new Vector2(Pixels.Width + Padding.Left + Padding.Right, Pixels.Height + Padding.Bottom + Padding.Top) * PixelSize;

    /// <summary>The picture around its pivot, in units of the world.</summary>
    public Rect WorldBox => new Rect(-Pivot.X, -Pivot.Y, Pixels.Width - Pivot.X, Pixels.Height - Pivot.Y).Scaled(PixelSize / 100);
}
