using System.Numerics;
using Common.Logging;
using Common.Serialization;

namespace Vorn.Scenic;

/// <summary>
/// Builds tile objects as their descriptions say: the thing itself, and its sprites on top. What was loaded once is only
/// copied from then on, within the same call. What the content lacks shows as a gap that nobody overlooks.
/// </summary>
public static partial class ScenicTileObjectRepresentationFactory
{
    private const string Folder = "Tiles/Objects/";

    private static readonly JsonHandler Json = new();
    private static readonly Dictionary<string, TileObjectAsset> Descriptions = [];

    // By alias, and sprites by file name.
    private static readonly Dictionary<string, SceneObject?> Templates = [];
    private static IReadOnlyDictionary<string, string>? mapping;
    private static SceneObject? container;

    /// <summary>Other looks for some assets, by name; none by default. Forgets what was loaded.</summary>
    public static void SetMapping(IReadOnlyDictionary<string, string>? names)
    {
        mapping = names;
        Descriptions.Clear();
        Templates.Clear();
        Thumbnails.Clear();
    }

    public static string GetMappedAssetName(string name) => mapping?.GetValueOrDefault(name) ?? name;

    /// <summary>Builds items as their own definitions say.</summary>
    /// <inheritdoc cref="Load(TileObjectItem[], string[], ushort[], Action{IReadOnlyDictionary{string, SceneObject}}, ScenicResourceManager)"/>
    public static void Load(TileObjectItem[] items, Action<IReadOnlyDictionary<string, SceneObject>> callback, ScenicResourceManager resourceManager) =>
        Load(items, [.. items.Select(item => item.Definition.Asset)], [.. items.Select(item => item.Definition.BuildingLevel)], callback, resourceManager);

    /// <param name="assets">By which look each item is shown.</param>
    /// <param name="callback">Gets the objects by the alias of their look. Each carries a <see cref="TileObjectDisplayObject"/>.</param>
    public static void Load(
        TileObjectItem[] items,
        string[] assets,
        ushort[] levels,
        Action<IReadOnlyDictionary<string, SceneObject>> callback,
        ScenicResourceManager resourceManager)
    {
        string[] names = [.. assets.Select(GetMappedAssetName)];
        LoadDescriptions(names, resourceManager, () =>
        {
            TileObjectLevelAsset[] looks = [.. names.Zip(levels, (name, level) => Descriptions[name].GetLevel(level))];
            LoadTemplates(looks, resourceManager, () => callback(items.Zip(looks).ToDictionary(built => Folder + built.Second.AssetName, built => Build(built.First, built.Second))));
        });
    }

    private static void LoadDescriptions(IEnumerable<string> names, ScenicResourceManager resourceManager, Action next)
    {
        var missing = names.Distinct().Where(name => !Descriptions.ContainsKey(name)).ToDictionary(name => $"{Folder}{name}_desc{resourceManager.GraphicQualitySuffix}");
        if (missing.Count == 0)
        {
            next();
            return;
        }

        resourceManager.QueueExquisite<TextAsset>([.. missing.Keys], texts =>
        {
            foreach (var (alias, name) in missing)
                Descriptions.TryAdd(name, Read(texts.GetValueOrDefault(alias)) ?? Describe(name));
            next();
        });
    }

    /// <returns>None for what says nothing.</returns>
    private static TileObjectAsset? Read(TextAsset? description)
    {
#pragma warning disable CA1031 // windows wait for pictures; a damaged file must not keep them waiting for ever
        try
        {
            return description != null && Json.ToObject<TileObjectAsset>(description.Text) is { LevelAssets.Count: > 0 } asset ? asset : null;
        }
        catch (Exception failure)
        {
            Log.Error("TileObjects", failure);
            return null;
        }
#pragma warning restore CA1031
    }

    /// <summary>For a thing without a description.</summary>
    private static TileObjectAsset Describe(string name)
    {
        Log.Error("TileObjects", "There is no description of \"{0}\".", name);
        return new() { AssetName = name, LevelAssets = { [0] = new() { AssetName = name, Thumbnail = name } } };
    }

    private static void LoadTemplates(IEnumerable<TileObjectLevelAsset> looks, ScenicResourceManager resourceManager, Action next)
    {
        // The alias of each blueprint, with the name under which its template is kept.
        var missing = new Dictionary<string, string>();
        foreach (var look in looks)
        {
            Need(Folder + look.AssetName, Folder + look.AssetName);
            foreach (var sprite in look.Sprites)
                Need(sprite.Asset.StartsWith("./", StringComparison.Ordinal) ? sprite.FileName : Folder + sprite.FileName, sprite.FileName);
        }

        if (missing.Count == 0)
        {
            next();
            return;
        }

        resourceManager.QueueDirect<SceneObject>([.. missing.Keys], blueprints =>
        {
            foreach (var (alias, name) in missing)
                Templates.TryAdd(name, blueprints.GetValueOrDefault(alias));
            next();
        });

        void Need(string alias, string name)
        {
            if (!Templates.ContainsKey(name))
                missing[alias] = name;
        }
    }

    private static SceneObject Build(TileObjectItem item, TileObjectLevelAsset look)
    {
        if (container is not { Exists: true })
            container = new SceneObject("_TileObjects");
        var built = Copy(Folder + look.AssetName, look.AssetName, container);
        var displayObject = built.Get<TileObjectDisplayObject>() ?? built.Add<TileObjectDisplayObject>();
        (displayObject.Model, displayObject.Asset) = (item, look);
        for (int i = 0; i < look.Sprites.Length; i++)
        {
            // All of them lie before the thing, the last one nearest to the viewer, but within the depth of one object.
            var (place, depth) = (look.Sprites[i].LocalPosition, -(i + 1f) / (look.Sprites.Length + 1));
            Copy(look.Sprites[i].FileName, look.Sprites[i].FileName, built).Transform.LocalPosition = new Vector3(place.X, place.Y, depth);
        }

        return built;
    }

    private static SceneObject Copy(string template, string name, SceneObject parent)
    {
        SceneObject copy;
        if (Templates[template] is { } blueprint)
        {
            copy = blueprint.Clone(parent);
        }
        else
        {
            copy = new SceneObject(name, parent);
            copy.Add<SpriteRenderer>().Sprite = name;
            copy.Add<MeshBoundsCollider>();
        }

        copy.SetActive(true);
        return copy;
    }
}
