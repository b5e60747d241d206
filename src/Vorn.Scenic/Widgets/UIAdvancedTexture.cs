using System.Numerics;

namespace Vorn.Scenic;

/// <summary>Shows a picture that is chosen while the game runs, as large as fits into the size that the blueprint gives it.</summary>
public class UIAdvancedTexture : UiTexture
{
    /// <summary>The sprite whose picture tells how large a pixel is; if not set, the nearest one above.</summary>
    public UiSprite? ReferenceSprite;

    [Kept] private Vector2 room;

    public override void MakePixelPerfect()
    {
        base.MakePixelPerfect();
        if ((ReferenceSprite ??= Object.GetAbove<UiSprite>(inactive: true))?.Picture is { PixelSize: var size })
            (Width, Height) = ((int)(Width * size), (int)(Height * size));
    }

    public void Clear() => (Texture, Enabled) = (null, false);

    public void Show(Texture texture) => Show(texture, Rect.Whole, new Vector2(texture.Width, texture.Height));

    public void Show(AtlasSprite sprite) => Show(sprite.Texture, sprite.Source, new Vector2(sprite.Pixels.Width, sprite.Pixels.Height));

    public void Show(UIAdvancedTexture other) => Show(other.Texture!, other.Part, new Vector2(other.Width, other.Height));

    private void Show(Texture texture, Rect part, Vector2 size)
    {
        if (room == Vector2.Zero)
            room = new Vector2(Width, Height);
        (Texture, Part, Enabled) = (texture, part, true);
        size *= Math.Min(room.X / size.X, room.Y / size.Y);
        (Width, Height) = (size.X, size.Y);
    }
}
