namespace Engine;

/// <summary>The pictures and fonts that widgets call by name. Their measures are read when first asked for, their pixels when first drawn.</summary>
public static class UiSkin
{
    private static readonly Dictionary<string, DistanceFont> Fonts = [];
    private static readonly HashSet<string> Missing = [];
    private static List<Atlas>? atlases;

    private static List<Atlas> Atlases => atlases ??= [.. ContentFolder.Files("atlases").Select(Engine.Atlas.Load)];

    /// <summary>Puts an atlas before the others, for pictures that no file holds.</summary>
    public static void Add(Atlas atlas) => Atlases.Insert(0, atlas);

    public static Atlas? Atlas(string name) => Atlases.Find(atlas => atlas.Name == name);

    /// <param name="atlas">Empty: the first one that has the picture.</param>
    public static AtlasSprite? Find(string sprite, string atlas = "")
    {
        foreach (var candidate in Atlases)
            if ((atlas.Length == 0 || candidate.Name == atlas) && candidate.Get(sprite) is { } found)
                return found;
        return null;
    }

    /// <summary>The picture, or one that shows that it is missing.</summary>
    public static AtlasSprite Picture(string sprite, string atlas = "")
    {
        if (Find(sprite, atlas) is { } found)
            return found;
        if (Missing.Add($"{atlas}/{sprite}"))
            Console.Error.WriteLine($"There is no picture \"{sprite}\"{(atlas.Length > 0 ? $" in the atlas \"{atlas}\"" : "")}.");
        return Find(Engine.Atlas.Placeholder) ?? throw new KeyNotFoundException($"There is no picture \"{sprite}\".");
    }

    /// <summary>Its children lend their looks to the labels that name them as their style.</summary>
    public static SceneObject? Styles { get; set; }

    public static UiLabel? Style(string name)
    {
        if (Styles == null)
            return null;
        foreach (var child in Styles.Transform)
            if (child.Object.Name == name)
                return child.Object.Get<UiLabel>();
        throw new KeyNotFoundException($"There is no text style \"{name}\".");
    }

    public static DistanceFont Font(string name)
    {
        if (!Fonts.TryGetValue(name, out var font))
            Fonts[name] = font = DistanceFont.Load(ContentFolder.File($"fonts/{name}.font"));
        return font;
    }
}
