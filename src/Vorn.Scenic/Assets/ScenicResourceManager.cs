using Common.Logging;
using Common.Resource;
using Common.Worker;

namespace Vorn.Scenic;

/// <summary>
/// The queue through which the view gets its assets by alias, without holding up a frame. What is loaded once stays loaded
/// until all who asked for it have released it. The callback comes on the main thread; an asset that does not exist is
/// missing from its result.
/// </summary>
public sealed class ScenicResourceManager(ScenicLocalAssetBundleLoader loader, IWorkerPool workerPool)
{
    private readonly Dictionary<string, Reference> referenceCounter = [];

    /// <summary>Such as "@160x".</summary>
    public string GraphicQualitySuffix { get; set; } = "";

    /// <summary>Empty while the sounds have one quality only.</summary>
    public string AudioQualitySuffix { get; set; } = "";

    /// <summary>Loads pictures, materials, blueprints and sounds in the quality that fits the machine.</summary>
    /// <inheritdoc cref="QueueDirect{T}(string[], Action{IReadOnlyDictionary{string, T}}?, bool)"/>
    public IResourceLoaderJob QueueExquisite<T>(
        string[] aliases, Action<IReadOnlyDictionary<string, T>>? callback = null, bool instantiate = false)
        where T : class => Queue(aliases, SuffixOf(typeof(T)), callback, instantiate);

    /// <inheritdoc cref="QueueExquisite{T}(string[], Action{IReadOnlyDictionary{string, T}}?, bool)"/>
    public IResourceLoaderJob QueueExquisite<T>(
        string alias, Action<IReadOnlyDictionary<string, T>>? callback = null, bool instantiate = false)
        where T : class => QueueExquisite([alias], callback, instantiate);

    /// <param name="callback">Gets what was loaded, by alias.</param>
    /// <param name="instantiate">Gives living copies in place of blueprints.</param>
    /// <returns>The job, to ask for its progress or to give it up.</returns>
    public IResourceLoaderJob QueueDirect<T>(
        string[] aliases, Action<IReadOnlyDictionary<string, T>>? callback = null, bool instantiate = false)
        where T : class => Queue(aliases, "", callback, instantiate);

    /// <inheritdoc cref="QueueDirect{T}(string[], Action{IReadOnlyDictionary{string, T}}?, bool)"/>
    public IResourceLoaderJob QueueDirect<T>(
        string alias, Action<IReadOnlyDictionary<string, T>>? callback = null, bool instantiate = false)
        where T : class => QueueDirect([alias], callback, instantiate);

    /// <summary>Has the pixels read and brought to the graphics card. The callback comes at once if all are there.</summary>
    public void QueuePages(List<Texture> pages, Action callback)
    {
        var job = new PagesJob(pages, callback);
        job.Execute();
        if (pages.Count > 0)
            workerPool.Enqueue(job);
    }

    /// <summary>The caller needs the asset no longer. Once for each callback that delivered it.</summary>
    public void Release(params IEnumerable<string> aliases)
    {
        foreach (string alias in aliases)
        {
            if (referenceCounter.TryGetValue(alias, out var reference) && reference.Count > 0)
                reference.Count--;
        }
    }

    /// <summary>Forgets what everybody has released.</summary>
    public void Cleanup()
    {
        foreach (var (alias, reference) in referenceCounter)
        {
            if (reference.Count > 0)
                continue;

            loader.UnloadAsset(reference.BundleName);
            referenceCounter.Remove(alias);
        }
    }

    /// <exception cref="ArgumentException">The content has no assets of this type.</exception>
    public static void CheckSupportedType(Type type)
    {
        if (!Assets.Serves(type))
            throw new ArgumentException($"Type({type}) is not supported to cast to, add it to checkSupportedType()", nameof(type));
    }

    private string SuffixOf(Type type) =>
        type == typeof(Sound) ? AudioQualitySuffix
        : type == typeof(SceneObject) || type == typeof(Texture) || type == typeof(Material) ? GraphicQualitySuffix
        : "";

    private ResourceLoaderJob Queue<T>(
        string[] aliases, string suffix, Action<IReadOnlyDictionary<string, T>>? callback, bool instantiate)
        where T : class
    {
        CheckSupportedType(typeof(T));
        var aliasByName = aliases.ToDictionary(alias => GetBundleName(alias + suffix));
        var job = (ResourceLoaderJob)loader.CreateJob([.. aliasByName.Keys], callback == null ? null : Deliver);
        workerPool.Enqueue(job);
        return job;

        void Deliver(Dictionary<string, object> loaded, object?[]? arguments)
        {
            var result = new Dictionary<string, T>();
            foreach (var (name, objects) in loaded)
            {
                if (((IEnumerable<(string Name, object Asset)>)objects).Select(found => found.Asset).OfType<T>()
                    .FirstOrDefault() is not { } asset)
                {
                    continue;
                }

                string alias = aliasByName[name];
                result[alias] = instantiate && asset is SceneObject blueprint ? (T)(object)blueprint.Clone() : asset;
                if (!referenceCounter.TryGetValue(alias, out var reference))
                    referenceCounter[alias] = reference = new Reference(name);
                reference.Count++;
            }

            callback!(result);
        }
    }

    private static string GetBundleName(string alias) => alias.ToLowerInvariant()
        .Replace('@', '.').Replace("\\", "__", StringComparison.Ordinal).Replace("/", "__", StringComparison.Ordinal);

    private sealed class PagesJob(List<Texture> missing, Action callback) : InfinityJob
    {
        public override void Execute()
        {
            if (!CanRun)
                return;

            missing.RemoveAll(IsSettled);
            CanRun = missing.Count > 0;
            if (!CanRun)
                callback();
        }

        /// <summary>A page that fails is given up, so that the callback comes all the same.</summary>
        private static bool IsSettled(Texture page)
        {
            try
            {
                return UiSkin.TryUpload(page);
            }
            catch (Exception failure)
            {
                Log.Error("Windows", "{0}: {1}", page.Name, failure.Message);
                return true;
            }
        }
    }

    private sealed class Reference(string bundleName)
    {
        public string BundleName => bundleName;

        public int Count { get; set; }
    }
}
