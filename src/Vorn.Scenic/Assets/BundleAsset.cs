using Common.Logging;
using Common.Resource;

namespace Vorn.Scenic;

/// <summary>All assets of one name. They load while the game goes on; the oldest job that waits for them drives it.</summary>
internal sealed class BundleAsset(string name) : ResourceAssetBase(name)
{
    // A file may be in use by a virus scanner for a moment.
    private const int RetryCount = 1;

    private readonly List<IResourceLoaderJob> referenceJobs = [];
    private AssetRequest? request;
    private int retries;

    public override float Progress => IsLoaded == true ? 1 : request?.Progress ?? 0;

    /// <summary>Empty when the name has no assets or they are damaged.</summary>
    public IReadOnlyList<(string Name, object Asset)> Objects { get; private set; } = [];

    public override bool Load(IResourceLoaderJob job)
    {
        if (IsLoaded is null)
        {
            IsLoaded = false;
            request = new AssetRequest(Name);
            LoadingJob = job;
        }

        referenceJobs.Add(job);
        return true;
    }

    public override void Tick(IResourceLoaderJob job)
    {
        LoadingJob ??= job;
        if (job != LoadingJob || IsLoaded != false || request is not { Done: true })
            return;

        if (request.Error is { } error)
        {
            if (retries++ < RetryCount)
            {
                request = new AssetRequest(Name);
                return;
            }

            // A file is read whole or not at all, so there are no bytes to count.
            Log.Error(
                "ResourceLoader", "Could not get main asset from Web object, {0}!\nError: {1}\nBytes: {2} / {3}\nRetryCount: {4}",
                Name, error, 0, 0, RetryCount);
        }
        else
        {
            Objects = request.Assets;
        }

        request = null;
        IsLoaded = true;
    }

    public override bool Unload()
    {
        if (Objects.Count == 0 || referenceJobs.Count > 0)
            return false;

        foreach (var (_, asset) in Objects)
            Assets.Release(asset);
        Objects = [];
        IsLoaded = null;
        return true;
    }

    /// <summary>What is loaded stays: jobs that have ended may have given it to objects that still show it.</summary>
    public override bool Terminate(IResourceLoaderJob job)
    {
        ReleaseJob(job);
        return referenceJobs.Count == 0;
    }

    public override void ReleaseJob(IResourceLoaderJob job)
    {
        referenceJobs.Remove(job);
        if (LoadingJob == job)
            LoadingJob = referenceJobs.FirstOrDefault();
    }
}
