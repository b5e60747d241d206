using System.Numerics;

namespace Engine;

/// <summary>A whole texture, or a plain area in the widget's colour where there is none.</summary>
public class UiTexture : UiWidget
{
    internal static readonly Texture White = new("white", new Picture(1, 1, [255, 255, 255, 255]));

    [field: Kept] public Texture? Texture { get; set => Set(ref field, value); }

    /// <summary>The part of the texture that is shown: left, bottom, right, top from 0 to 1.</summary>
    [field: Kept] public Rect Part { get; set => Set(ref field, value); } = Rect.Whole;

    private protected override Vector2 NativeSize => Texture is { } texture ? new Vector2(texture.Width, texture.Height) : Vector2.Zero;

    /// <summary>One unit for each pixel of the texture.</summary>
    public override void MakePixelPerfect()
    {
        base.MakePixelPerfect();
        if (Texture is { } texture)
            (Width, Height) = (texture.Width, texture.Height);
    }

    private protected override void Build(UiMesh target)
    {
        if (Texture?.Sprite is { } sprite)
            target.Add(sprite.Texture, Box, sprite.Source.Part(Part), Paint(Color));
        else
            target.Add(Texture ?? White, Box, Part, Paint(Color));
    }
}
