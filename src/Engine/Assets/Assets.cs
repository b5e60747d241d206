using Common.Logging;

namespace Engine;

/// <summary>
/// The finished content by alias: "UI/popup_farewell" is a file below the folder of its kind, without its ending.
/// Capitals do not matter. An asset is loaded once and stays until it is released.
/// </summary>
public static class Assets
{
    private static readonly List<AssetKind> Kinds =
    [
        Blueprint.Kind, TextAsset.Kind, Clip.Kind, AnimatorGraph.Kind, Atlas.Kind, Texture.Kind, UiSymbols.Kind, Material.Kind,
        DistanceFont.Kind, Sound.Kind,
    ];
    private static readonly Dictionary<(AssetKind Kind, string Key), object> Loaded = [];
    private static readonly HashSet<(AssetKind Kind, string Key)> Reported = [];

    private static Dictionary<string, List<AssetFile>>? index;
    private static string? root;
    private static int readers;

    /// <summary>The content's folder. Setting it forgets everything loaded before.</summary>
    public static string Root
    {
        get => root ??= ContentFolder.File("");
        set
        {
            root = value;
            Reset();
        }
    }

    /// <summary>Whether a missing asset is a failure even where a placeholder could stand in: so the content is checked.</summary>
    public static bool Strict { get; set; }

    /// <summary>Another thread is reading a file of the content.</summary>
    public static bool IsReading => Volatile.Read(ref readers) > 0;

    /// <summary>No other thread reads, so the frame in which something arrives depends neither on the disk nor on the cache.</summary>
    public static bool ReadsAtOnce { get; set; }

    public static void Add(AssetKind kind)
    {
        Kinds.RemoveAll(known => known.Type == kind.Type && known.Folder == kind.Folder);
        Kinds.Add(kind);
        index = null;
    }

    public static bool Has<T>(string alias) where T : class => Find(typeof(T), alias) != null;

    /// <summary>Whether there are assets of this type at all.</summary>
    public static bool Serves(Type type) => Kinds.Exists(kind => kind.Type == type);

    /// <summary>Loads the asset now unless it is there already. "file#name" is one entry of a file that holds several.</summary>
    public static T Get<T>(string alias) where T : class => (T)Get(typeof(T), alias);

    public static object Get(Type type, string alias)
    {
        if (alias.Split('#') is [var whole, var entry])
        {
            return ((IEnumerable<object>)Get(type.MakeArrayType(), whole)).FirstOrDefault(item => item.ToString() == entry)
                ?? throw new AssetException($"\"{whole}\" has no \"{entry}\".");
        }

        if (Find(type, alias) is { } file)
            return Load(file);
        var kind = Kinds.Find(kind => kind.Type == type) ?? throw new AssetException($"\"{alias}\": no asset is a {type.Name}.");
        string message = $"{kind.Folder}/{alias}: there is no such {type.Name}.";
        if (Strict || kind.Placeholder == null)
            throw new AssetException(message);
        if (Reported.Add((kind, KeyOf(alias))))
            Log.Error(nameof(Assets), message);
        return kind.Placeholder();
    }

    /// <summary>What "asset:UI/parts/row" stands for; null for any other text. A component is the one at the top of a blueprint.</summary>
    internal static object? Resolve(Type type, string text)
    {
        if (!text.StartsWith("asset:", StringComparison.Ordinal))
            return null;
        string alias = text["asset:".Length..];
        return type.IsAssignableTo(typeof(Component)) ? BlueprintPath.Find(Get<SceneObject>(alias), "", type) : Get(type, alias);
    }

    /// <summary>All aliases of one kind, in their order.</summary>
    public static IEnumerable<string> Aliases<T>() where T : class =>
        Index.Values.SelectMany(files => files).Where(file => file.Kind.Type == typeof(T)).Select(file => file.Alias)
            .Order(StringComparer.Ordinal);

    /// <summary>Forgets the asset; the next request loads it anew.</summary>
    public static void Release(object asset)
    {
        foreach (var (key, loaded) in Loaded)
        {
            if (loaded == asset)
            {
                Loaded.Remove(key);
                if (asset is Texture texture)
                    Scene.Backend.Free(texture);
                return;
            }
        }
    }

    /// <summary>The content was built anew while the program ran. Pictures and fonts stay as they are, all else is read again.</summary>
    public static void Rescan()
    {
        index = null;
        foreach (var (key, asset) in Loaded)
        {
            if (asset is not (Atlas or Texture or DistanceFont))
                Loaded.Remove(key);
        }
    }

    /// <summary>Blueprints belong to one scene; all else can stay for the next.</summary>
    internal static void ForgetBlueprints()
    {
        foreach (var key in Loaded.Keys)
        {
            if (key.Kind.Type == typeof(SceneObject))
                Loaded.Remove(key);
        }
    }

    internal static void Reset()
    {
        index = null;
        Loaded.Clear();
        Reported.Clear();
        UiSkin.Forget();
    }

    /// <summary>Reads on another thread.</summary>
    internal static Task<T> ReadAside<T>(Func<T> read)
    {
        if (ReadsAtOnce)
        {
            var done = new Task<T>(read);
            done.RunSynchronously(TaskScheduler.Default);
            return done;
        }

        Interlocked.Increment(ref readers);
        var task = Task.Run(read);
        task.ContinueWith(static _ => Interlocked.Decrement(ref readers), TaskScheduler.Default);
        return task;
    }

    internal static IReadOnlyList<AssetFile> FilesOf(string name) => Index.GetValueOrDefault(KeyOf(name)) ?? [];

    internal static bool IsLoaded(AssetFile file) => Loaded.ContainsKey((file.Kind, file.Key));

    internal static object Load(AssetFile file) =>
        Loaded.TryGetValue((file.Kind, file.Key), out object? asset) ? asset : Finish(file, file.Kind.Read(file.Path));

    /// <summary>Builds the asset from what another thread may have read.</summary>
    internal static object Finish(AssetFile file, object read)
    {
        if (Loaded.TryGetValue((file.Kind, file.Key), out object? asset))
            return asset;
        asset = file.Kind.Build?.Invoke(file.Alias, read) ?? read;
        Loaded[(file.Kind, file.Key)] = asset;
        return asset;
    }

    /// <summary>
    /// Aliases of every form meet here: "UI/Popup@160x" and "ui__popup.160x" are both "ui__popup",
    /// because the content has one quality only.
    /// </summary>
    internal static string KeyOf(string alias)
    {
        string key = alias.ToLowerInvariant().Replace('@', '.').Replace('\\', '/').Replace("/", "__", StringComparison.Ordinal);
        int dot = key.LastIndexOf('.');
        return dot > 0 && key.EndsWith('x') && int.TryParse(key.AsSpan(dot + 1, key.Length - dot - 2), out _) ? key[..dot] : key;
    }

    private static Dictionary<string, List<AssetFile>> Index => index ??= BuildIndex();

    private static AssetFile? Find(Type type, string alias)
    {
        foreach (var file in FilesOf(alias))
        {
            if (file.Kind.Type == type)
                return file;
        }

        return null;
    }

    private static Dictionary<string, List<AssetFile>> BuildIndex()
    {
        var found = new Dictionary<string, List<AssetFile>>();
        foreach (var file in Kinds.SelectMany(kind => kind.Files(Root)))
        {
            if (!found.TryGetValue(file.Key, out var files))
                found[file.Key] = files = [];
            files.Add(file);
        }
        return found;
    }
}
