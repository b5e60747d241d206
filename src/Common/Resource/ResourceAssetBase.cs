/*
 * Gives an asset its identity: objects are equal when their hashes are, whatever their class, and
 * a hash is by default the number given out for the name. Loading, ticking and releasing are left
 * to derived classes, which alone can set the job that drives the loading.
 */
namespace Common.Resource;

/// <inheritdoc/>
public abstract class ResourceAssetBase(string name) : IResourceAsset, IDisposable
{
    public virtual string Name { get; } = name;

    public virtual int Hash { get; } = AssetNames.GetHash(name);

    public virtual bool? IsLoaded { get; set; }

    public abstract float Progress { get; }

    /// <summary>The job that drives the loading.</summary>
    public IResourceLoaderJob? LoadingJob { get; protected set; }

    public abstract void Tick(IResourceLoaderJob job);

    public abstract bool Load(IResourceLoaderJob job);

    public abstract bool Unload();

    public abstract bool Terminate(IResourceLoaderJob job);

    public abstract void ReleaseJob(IResourceLoaderJob job);

    public override bool Equals(object? obj) => obj is IResourceAsset other && other.Hash == Hash;

    public override int GetHashCode() => Hash;

    public void Dispose()
    {
        Dispose(true);
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Reaches the driving job only, and only if one is set and disposable.
    /// </summary>
    protected virtual void Dispose(bool disposing) => (LoadingJob as IDisposable)?.Dispose();
}
