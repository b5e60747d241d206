using Common.Resource;
using Common.Worker;

namespace Vorn.Scenic;

/// <summary>
/// The queue through which the view gets its assets by alias, without holding up a frame. What is loaded once stays loaded.
/// The callback comes on the main thread; an asset that does not exist is missing from its result.
/// </summary>
public sealed class ScenicResourceManager(ScenicLocalAssetBundleLoader loader, IWorkerPool workerPool)
{
    /// <summary>Such as "@160x".</summary>
    public string GraphicQualitySuffix { get; set; } = "";

    /// <summary>Loads pictures, materials and blueprints in the quality that fits the screen.</summary>
    /// <inheritdoc cref="QueueDirect{T}(string[], Action{IReadOnlyDictionary{string, T}}?, bool)"/>
    public IResourceLoaderJob QueueExquisite<T>(
        string[] aliases, Action<IReadOnlyDictionary<string, T>>? callback = null, bool instantiate = false)
        where T : class => Queue(aliases, typeof(T) == typeof(TextAsset) ? "" : GraphicQualitySuffix, callback, instantiate);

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

    private ResourceLoaderJob Queue<T>(
        string[] aliases, string suffix, Action<IReadOnlyDictionary<string, T>>? callback, bool instantiate)
        where T : class
    {
        var aliasByName = aliases.ToDictionary(alias => GetBundleName(alias + suffix));
        var job = (ResourceLoaderJob)loader.CreateJob([.. aliasByName.Keys], callback == null ? null : Deliver);
        workerPool.Enqueue(job);
        return job;

        void Deliver(Dictionary<string, object> loaded, object?[]? arguments)
        {
            var result = new Dictionary<string, T>();
            foreach (var (name, objects) in loaded)
            {
                if (((IEnumerable<(string Name, object Asset)>)objects).Select(found => found.Asset).OfType<T>().FirstOrDefault() is not { } asset)
                    continue;
                result[aliasByName[name]] = instantiate && asset is SceneObject blueprint ? (T)(object)blueprint.Clone() : asset;
            }

            callback!(result);
        }
    }

    private static string GetBundleName(string alias) => alias.ToLowerInvariant()
        .Replace('@', '.').Replace("\\", "__", StringComparison.Ordinal).Replace("/", "__", StringComparison.Ordinal);
}
