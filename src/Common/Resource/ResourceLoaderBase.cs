namespace Common.Resource;

/// <inheritdoc/>
/// <remarks>A job's lock is taken before the loader's, never after it.</remarks>
public abstract class ResourceLoaderBase : IResourceLoader
{
    private long jobCounter;

    protected object SyncRoot { get; } = new();

    protected Dictionary<long, IResourceLoaderJob> Jobs { get; } = [];

    /// <summary>By <see cref="IResourceAsset.Hash"/>.</summary>
    protected Dictionary<int, IResourceAsset> Assets { get; } = [];

    public virtual IResourceLoaderJob CreateJob(
        string name, ResourceLoadCallback? callback = null, object?[]? callbackArguments = null) =>
        CreateJob([name], callback, callbackArguments);

    /// <summary>
    /// Under the loader's lock, finds or makes the asset of each name and hands them to <see cref="DoCreateJob"/>.
    /// </summary>
    public abstract IResourceLoaderJob CreateJob(
        string[] names, ResourceLoadCallback? callback = null, object?[]? callbackArguments = null);

    public virtual IResourceAsset? GetAsset(string name)
    {
        lock (SyncRoot)
            return Assets.GetValueOrDefault(AssetNames.GetHash(name));
    }

    public virtual bool HasAsset(string name) => GetAsset(name) is not null;

    public virtual bool IsLoaded(string name)
    {
        lock (SyncRoot)
            return GetAsset(name)?.IsLoaded == true;
    }

    public virtual bool UnloadAsset(string name) => UnloadAsset(AssetNames.GetHash(name));

    /// <inheritdoc cref="IResourceLoader.UnloadAsset"/>
    public bool UnloadAsset(int hash)
    {
        lock (SyncRoot)
        {
            if (!Assets.TryGetValue(hash, out var asset))
                return true;

            return asset.Unload() && Assets.Remove(hash);
        }
    }

    public virtual bool TerminateAll()
    {
        IResourceLoaderJob[] jobs;
        lock (SyncRoot)
            jobs = [.. Jobs.Values];

        foreach (var job in jobs)
            job.Terminate(false);
        return true;
    }

    /// <summary>An override calls its base at the end, which forgets the job.</summary>
    public virtual void JobCompleteCallback(IResourceLoaderJob job, List<IResourceAsset> assets, bool finished) =>
        ReleaseJob(job);

    /// <summary>From 0 to 1 over all jobs; 1 if there are none.</summary>
    public virtual float GetLoadingProgress()
    {
        IResourceLoaderJob[] jobs;
        lock (SyncRoot)
            jobs = [.. Jobs.Values];
        return jobs.Length == 0 ? 1 : jobs.Average(job => job.GetLoadingProgress());
    }

    internal void ReleaseJob(IResourceLoaderJob job)
    {
        lock (SyncRoot)
            Jobs.Remove(job.ID);
        (job as IDisposable)?.Dispose();
    }

    protected IResourceLoaderJob DoCreateJob(
        IResourceAsset[] loadList, ResourceLoadCallback? callback, object?[]? callbackArguments)
    {
        lock (SyncRoot)
        {
            var job = new ResourceLoaderJob(++jobCounter, this, loadList)
            {
                Callback = callback,
                CallbackArguments = callbackArguments,
            };
            Jobs.Add(job.ID, job);
            return job;
        }
    }
}
