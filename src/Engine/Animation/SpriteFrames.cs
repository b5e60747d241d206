namespace Engine;

/// <summary>
/// Several pictures for the sprites of its object, of which clips show one after another. "sails-*" stands for all that begin so, in order.
/// Sprites with an atlas of their own, such as shadows, take the picture of the same name from there.
/// </summary>
public sealed class SpriteFrames : Component, IFrames
{
    public string[] Pictures = [];

    /// <summary>Shown instead while the object is mirrored, so that light and shadow keep their side.</summary>
    public string[] Mirrored = [];

    private SpriteRenderer[] sprites = [];
    private AtlasSprite?[][] plain = [], turned = [];

    public int Frame
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    protected override void OnCreate()
    {
        sprites = [.. Object.GetAll<SpriteRenderer>()];
        plain = [.. sprites.Select(sprite => Find(Pictures, sprite.Atlas))];
        turned = [.. sprites.Select(sprite => Find(Mirrored, sprite.Atlas))];
        Show();
    }

    private static AtlasSprite?[] Find(string[] names, string atlas) =>
        [.. names.SelectMany(name => name.EndsWith('*') ? FindAll(name[..^1], atlas) : [UiSkin.Find(name, atlas)])];

    private static IEnumerable<AtlasSprite?> FindAll(string start, string atlas) =>
        (UiSkin.Atlas(atlas)?.Sprites ?? []).Where(sprite => sprite.Name.StartsWith(start, StringComparison.Ordinal))
            .OrderBy(sprite => sprite.Name.Length).ThenBy(sprite => sprite.Name, StringComparer.Ordinal);

    /// <summary>Chooses the picture anew; needed when the object was mirrored and no clip sets the frame.</summary>
    public void Show()
    {
        bool mirrored = Mirrored.Length > 0 && Transform.WorldScale.X < 0;
        for (int i = 0; i < sprites.Length; i++)
        {
            var pictures = mirrored ? turned[i] : plain[i];
            if (pictures.Length == 0)
                continue;
            var picture = pictures[Math.Abs(Frame % pictures.Length)];
            if (sprites[i].Picture == picture && sprites[i].FlipX == mirrored)
                continue;
            // These pictures are drawn for that side: turned twice, they stand as they are.
            (sprites[i].Picture, sprites[i].FlipX) = (picture, mirrored);
        }
    }
}
