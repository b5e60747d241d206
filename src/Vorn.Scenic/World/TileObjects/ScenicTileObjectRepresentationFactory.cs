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
    private static readonly HashSet<string> UnderWay = [];
    private static readonly List<(Func<bool> IsReady, Action Next)> Waiting = [];
    private static IReadOnlyDictionary<string, string>? mapping;
    private static SceneObject? container;

    /// <summary>Other looks for some assets, by name; none by default. Forgets what was loaded.</summary>
    public static void SetMapping(IReadOnlyDictionary<string, string>? names)
    {
        mapping = names;
        UnderWay.Clear();
        Waiting.Clear();
        Descriptions.Clear();
        Templates.Clear();
        Thumbnails.Clear();
    }

    public static string GetMappedAssetName(string name) => mapping?.GetValueOrDefault(name) ?? name;

    /// <summary>Builds items as their own definitions say.</summary>
    /// <param name="callback">Gets the objects by the alias of their look.</param>
    public static void Load(
        TileObjectItem[] items, Action<IReadOnlyDictionary<string, SceneObject>> callback, ScenicResourceManager resourceManager) =>
        Load(items, [.. items.Select(item => item.Definition.Asset)], [.. items.Select(item => item.Definition.BuildingLevel)], callback,
            resourceManager);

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
            LoadTemplates(
                looks, resourceManager,
                () => callback(
                    items.Zip(looks).ToDictionary(built => Folder + built.Second.AssetName, built => Build(built.First, built.Second))));
        });
    }

    private static void LoadDescriptions(string[] names, ScenicResourceManager resourceManager, Action next)
    {
        // Under way by alias: a sprite may have the name of a thing.
        var missing = names.Where(name => !Descriptions.ContainsKey(name) && UnderWay.Add(GetAlias(name))).ToDictionary(GetAlias);
        if (missing.Count > 0)
        {
            resourceManager.QueueExquisite<TextAsset>([.. missing.Keys], texts =>
            {
                foreach (var (alias, name) in missing)
                    Descriptions.TryAdd(name, Read(texts.GetValueOrDefault(alias)) ?? Describe(name));
                GoOn(missing.Keys);
            });
        }

        GoOnWhen(() => names.All(Descriptions.ContainsKey), next);

        string GetAlias(string name) => $"{Folder}{name}_desc{resourceManager.GraphicQualitySuffix}";
    }

    /// <returns>None for what says nothing.</returns>
    private static TileObjectAsset? Read(TextAsset? description)
    {
#pragma warning disable CA1031 // windows wait for pictures; a damaged file must not keep them waiting for ever
        try
        {
            return description != null && Json.ToObject<TileObjectAsset>(description.Text) is { LevelAssets.Count: > 0 } asset
                ? asset
                : null;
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

    private static void LoadTemplates(TileObjectLevelAsset[] looks, ScenicResourceManager resourceManager, Action next)
    {
        // The name under which each template is kept, with the alias of its blueprint.
        (string Name, string Alias)[] needed =
        [
            .. looks.Select(look => (Folder + look.AssetName, Folder + look.AssetName)),
            .. looks.SelectMany(look => look.Sprites).Select(sprite =>
                (sprite.FileName, sprite.Asset.StartsWith("./", StringComparison.Ordinal) ? sprite.FileName : Folder + sprite.FileName)),
        ];
        var missing = needed.Where(template => !Templates.ContainsKey(template.Name) && UnderWay.Add(template.Name)).ToList();
        if (missing.Count > 0)
        {
            resourceManager.QueueDirect<SceneObject>([.. missing.Select(template => template.Alias).Distinct()], blueprints =>
            {
                foreach (var (name, alias) in missing)
                    Templates.TryAdd(name, blueprints.GetValueOrDefault(alias));
                GoOn(missing.Select(template => template.Name));
            });
        }

        GoOnWhen(() => Array.TrueForAll(needed, template => Templates.ContainsKey(template.Name)), next);
    }

    /// <summary>Many things of one kind appear together; what they need is loaded once, and all of them wait for it.</summary>
    private static void GoOnWhen(Func<bool> isReady, Action next)
    {
        if (isReady())
            next();
        else
            Waiting.Add((isReady, next));
    }

    private static void GoOn(IEnumerable<string> arrived)
    {
        UnderWay.ExceptWith(arrived);
        var ready = new List<Action>();
        Waiting.RemoveAll(waiting =>
        {
            bool isReady = waiting.IsReady();
            if (isReady)
                ready.Add(waiting.Next);
            return isReady;
        });
        ready.ForEach(next => next());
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
