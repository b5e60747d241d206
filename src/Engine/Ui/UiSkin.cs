using Common.Logging;

namespace Engine;

/// <summary>
/// The pictures and fonts that widgets call by name. Their measures are read when first asked for, their pixels when first drawn.
/// </summary>
public static class UiSkin
{
    internal const string UsualFont = "text";

    private static readonly Dictionary<string, DistanceFont> Fonts = [];
    private static readonly HashSet<string> Missing = [];
    private static readonly Dictionary<string, UiLabel> Styles = [];
    private static readonly List<Texture> Prepared = [];
    private static List<Atlas>? atlases;

    // Some of the world's pictures share their names with the pictures of windows.
    private static List<Atlas> Atlases
    {
        get
        {
            if (atlases is { Count: > 0 })
                return atlases;

            var all = Assets.Aliases<Atlas>().Select(Assets.Get<Atlas>);
            return atlases = [.. all.OrderByDescending(atlas => atlas.Name.StartsWith("ui", StringComparison.Ordinal))];
        }
    }

    /// <summary>Puts an atlas before the others, for pictures that no file holds.</summary>
    public static void Add(Atlas atlas) => Atlases.Insert(0, atlas);

    public static Atlas? Atlas(string name) => Atlases.Find(atlas => atlas.Name == name);

    /// <param name="atlas">Empty: the first one that has the picture.</param>
    public static AtlasSprite? Find(string sprite, string atlas = "")
    {
        foreach (var candidate in Atlases)
        {
            if ((atlas.Length == 0 || candidate.Name == atlas) && candidate.Get(sprite) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>The picture, or one that shows that it is missing.</summary>
    public static AtlasSprite Picture(string sprite, string atlas = "")
    {
        if (Find(sprite, atlas) is { } found)
            return found;
        ReportPicture(sprite, atlas);
        return Find(Engine.Atlas.Placeholder) ?? throw new KeyNotFoundException($"There is no picture \"{sprite}\".");
    }

    /// <summary>The label that lends its look to those that name this style: a child of the blueprint "UI/text_styles".</summary>
    public static UiLabel? Style(string name)
    {
        var style = FindStyle(name);
        if (style == null)
            Report($"text style \"{name}\"");
        return style;
    }

    public static bool HasStyle(string name) => FindStyle(name) != null;

    /// <summary>The font, or the usual one where there is none of this name.</summary>
    public static DistanceFont Font(string name)
    {
        if (Fonts.TryGetValue(name, out var font))
            return font;
        if (name != UsualFont && !Assets.Has<DistanceFont>(name))
        {
            Report($"font \"{name}\"");
            return Fonts[name] = Font(UsualFont);
        }
        return Fonts[name] = Assets.Get<DistanceFont>(name);
    }

    /// <summary>
    /// Begins to read the pixels on other threads, so that the first frame need not wait for them. What only a grown town shows is left for
    /// later.
    /// </summary>
    public static void Prepare()
    {
        // Textures in folders are small and belong to single windows.
        Prepared.AddRange(Assets.Aliases<Texture>().Where(alias => !alias.Contains('/')).Select(Assets.Get<Texture>));
        Prepared.AddRange(Assets.Aliases<DistanceFont>().Select(font => Font(font).Texture));
        Prepared.AddRange(Atlases.SelectMany(atlas => atlas.Pages.Take(1)));
        Prepared.ForEach(texture => texture.Prepare());
    }

    /// <summary>Brings those of the prepared pictures to the graphics card that have been read by now.</summary>
    /// <returns>False when none is left.</returns>
    public static bool UploadNext()
    {
        Prepared.FindAll(texture => texture.Ready).ForEach(Scene.Backend.Upload);
        // Textures that were drawn already have been uploaded with their first drawing.
        Prepared.RemoveAll(texture => texture.IsTaken);
        return Prepared.Count > 0;
    }

    /// <summary>
    /// The pages of atlases and fonts that the widgets below an object need, hidden ones too. A missing picture is logged.
    /// </summary>
    public static IEnumerable<Texture> PagesOf(SceneObject root) =>
        root.GetAllBelow<UiWidget>(inactive: true).Select(PageOf).OfType<Texture>().Distinct();

    /// <inheritdoc cref="IBackend.TryUpload"/>
    public static bool TryUpload(Texture page) => Scene.Backend.TryUpload(page);

    internal static void Reset() => Styles.Clear();

    /// <summary>The content is another one now.</summary>
    internal static void Forget()
    {
        atlases = null;
        Fonts.Clear();
        Styles.Clear();
    }

    private static Texture? PageOf(UiWidget widget)
    {
        switch (widget)
        {
            case UiSprite { SpriteName.Length: > 0 } sprite:
                var page = Find(sprite.SpriteName, sprite.Atlas)?.Texture;
                if (page == null)
                    ReportPicture(sprite.SpriteName, sprite.Atlas);
                return page;
            case UiTexture { Texture: { } texture }:
                return texture.Sprite?.Texture ?? texture;
            case UiLabel label when Assets.Has<DistanceFont>(label.FaceName):
                return label.Face.Texture;
            default:
                return null;
        }
    }

    private static void ReportPicture(string sprite, string atlas) =>
        Report($"picture \"{sprite}\"{(atlas.Length > 0 ? $" in the atlas \"{atlas}\"" : "")}");

    // One line for each; the game goes on without it.
    private static void Report(string thing)
    {
        if (Missing.Add(thing))
            Log.Error(nameof(UiSkin), $"There is no {thing}.");
    }

    private static UiLabel? FindStyle(string name)
    {
        if (Styles.Count == 0)
        {
            foreach (var style in Assets.Get<SceneObject>("UI/text_styles").GetAllBelow<UiLabel>(inactive: true))
                Styles[style.Object.Name] = style;
        }

        return Styles.GetValueOrDefault(name);
    }
}
