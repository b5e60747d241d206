using System.Numerics;

namespace Engine;

/// <summary>A picture of an atlas. Outline and shadow of a window part may stick out of the widget's box.</summary>
public sealed partial class UiSprite : UiWidget
{
    private static readonly Dictionary<(string, string), string> Variants = [];

    private AtlasSprite? picture;

    /// <summary>Empty: the first atlas that has the picture.</summary>
    [field: Kept] public string Atlas { get; set => SetPicture(ref field, value); } = "";

    [field: Kept] public string SpriteName { get; set => SetPicture(ref field, value); } = "";

    [field: Kept] public SpriteKind Kind { get; set => Set(ref field, value); }

    /// <summary>0 shows nothing of the picture, 1 all.</summary>
    [field: Kept] public float Fill { get; set => Set(ref field, Math.Clamp(value, 0, 1)); } = 1;

    [field: Kept] public FillWay FillWay { get; set => Set(ref field, value); }

    [field: Kept] public bool FlipX { get; set => Set(ref field, value); }

    /// <summary>Null while no name is set.</summary>
    public AtlasSprite? Picture => picture ??= SpriteName.Length > 0 ? UiSkin.Picture(SpriteName, Atlas) : null;

    private protected override Vector2 NativeSize => Picture?.Size ?? Vector2.Zero;

    /// <summary>Whether the sprite's atlas, or with no atlas named any, has this picture.</summary>
    public bool Knows(string sprite) => UiSkin.Find(sprite, Atlas) != null;

    /// <summary>The picture with this ending to its name, or the plain one where the atlas has no such variant.</summary>
    internal string Variant(string sprite, string ending)
    {
        if (!Variants.TryGetValue((sprite, ending), out string? name))
            Variants[(sprite, ending)] = name = Knows(sprite + ending) ? sprite + ending : sprite;
        return name;
    }

    public override void MakePixelPerfect()
    {
        base.MakePixelPerfect();
        if (Kind == SpriteKind.Simple)
            Width = Height = 0;
    }

    private void SetPicture(ref string slot, string value)
    {
        if (slot == value)
            return;
        slot = value;
        picture = null;
        Changed();
    }
}
