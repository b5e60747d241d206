namespace Vorn.Scenic;

/// <summary>Shows one of several pictures.</summary>
public sealed class UIMultiSprite : SceneScript
{
    /// <summary>Without one the first sprite below.</summary>
    public UiSprite? Target;

    public string[] Sprites = [];

    /// <summary>A number without a picture changes nothing.</summary>
    public void SetSpriteIndex(int index)
    {
        Target ??= Object.GetBelow<UiSprite>(inactive: true);
        if (index >= 0 && index < Sprites.Length)
            Target?.SpriteName = Sprites[index];
    }
}
