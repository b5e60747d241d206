namespace Engine;

/// <summary>
/// Each picture of the windows' atlases is also a texture by the name "Icons/wheat". It is drawn from its page and needs no memory of its
/// own.
/// </summary>
internal static class UiSymbols
{
    internal static readonly AssetKind Kind =
        new(typeof(Texture), "Icons", place => place.Split('/'), (_, place) => new Texture(Find((string[])place))) { List = Places };

    private static AtlasSprite Find(string[] place) => Assets.Get<Atlas>(place[0]).Get(place[1])!;

    /// <summary>The atlas and the picture, by each alias.</summary>
    private static IEnumerable<(string Alias, string Path)> Places(string root)
    {
        string folder = Path.Combine(root, "atlases");
        return Directory.Exists(folder)
            ? Directory.GetFiles(folder, "ui*.atlas").Select(Atlas.Load)
                .SelectMany(atlas => atlas.Sprites.Select(sprite => ($"Icons/{sprite.Name}", $"{atlas.Name}/{sprite.Name}")))
            : [];
    }
}
