/*
 * Drives a list of shared assets to completion, one call of Execute at a time, for as long as
 * CanRun holds. A step starts the assets if needed and ticks them in list order; when all are
 * loaded, or the job is cancelled, the loader gets the list and then forgets the job. The job's
 * lock is held through that completion, so the loader's lock is taken inside it.
 */
using Common.Logging;
using Common.Worker;

namespace Common.Resource;

/// <inheritdoc/>
public class ResourceLoaderJob(long jobId, ResourceLoaderBase loader, IEnumerable<IResourceAsset> loadObjects)
    : InfinityJob, IResourceLoaderJob, IDisposable
{
    private readonly List<IResourceAsset> loadingAssets = [.. loadObjects];
    private readonly object syncRoot = new();

    public virtual IResourceLoader Loader => loader;

    public virtual long ID => jobId;

    public virtual bool IsRunning { get; private set; }

    /// <summary>Cancelled: the next step ends the job.</summary>
    public bool IsTerminated { get; private set; }

    public virtual ResourceLoadCallback? Callback { get; set; }

    public virtual object?[]? CallbackArguments { get; init; }

    /// <summary>One step: starts the assets, then goes on with them up to the first that is not ready.</summary>
    public override void Execute()
    {
        lock (syncRoot)
        {
            if (!CanRun)
                return;

            // A cancelled job skips its assets and goes straight to the completion, which then
            // gets false.
            bool finished = !IsTerminated;
            if (finished)
            {
                if (!IsRunning)
                    Start();
                // Stops at the first asset that is not ready: with A loaded and B still loading, B
                // is ticked and C behind it waits.
                if (!loadingAssets.TrueForAll(TickUntilLoaded))
                    return;
            }

            // First, so that a failing callback does not bring the job back for ever.
            IsRunning = false;
            CanRun = false;
            try
            {
                loader.JobCompleteCallback(this, loadingAssets, finished);
            }
            finally
            {
                // Runs even when an override throws. After a base call this is the second time,
                // which is harmless: the ID is already gone and Dispose may be repeated.
                loader.ReleaseJob(this);
            }
        }
    }

    public virtual float GetLoadingProgress()
    {
        lock (syncRoot)
            return loadingAssets.Count == 0 ? 1 : loadingAssets.Average(asset => asset.Progress);
    }

    public virtual void Start()
    {
        lock (syncRoot)
        {
            foreach (var asset in loadingAssets)
            {
                if (!asset.Load(this))
                    Log.Error("ResourceLoader", "Could not start loading '{0}'", asset.Name);
            }

            IsRunning = true;
        }
    }

    public virtual bool Terminate(bool drop)
    {
        lock (syncRoot)
        {
            // Keeps an earlier cancellation when a later call passes false, as TerminateAll does.
            IsTerminated |= drop;
            bool unloaded = true;
            foreach (var asset in loadingAssets)
                unloaded &= asset.Terminate(this);
            return unloaded;
        }
    }

    public virtual void Dispose() => GC.SuppressFinalize(this);

    private bool TickUntilLoaded(IResourceAsset asset)
    {
        if (asset.IsLoaded != true)
            asset.Tick(this);
        // Asked again because the tick may just have ended the loading, which saves a step.
        return asset.IsLoaded == true;
    }
}
