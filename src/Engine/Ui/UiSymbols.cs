namespace Engine;

/// <summary>Each picture of the windows' atlases is also a texture by the name "Icons/wheat". It is drawn from its page and needs no memory of its own.</summary>
internal static class UiSymbols
{
    internal static readonly AssetKind Kind = new(typeof(Texture), "Icons", name => name, (_, name) => new Texture(UiSkin.Picture((string)name))) { List = Names };

    private static IEnumerable<(string Alias, string Path)> Names(string root)
    {
        string folder = Path.Combine(root, "atlases");
        return Directory.Exists(folder)
            ? Directory.GetFiles(folder, "ui*.atlas").SelectMany(file => Atlas.Load(file).Sprites).Select(sprite => ($"Icons/{sprite.Name}", sprite.Name))
            : [];
    }
}
