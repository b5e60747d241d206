namespace Common.Resource;

/// <summary>One thing that can be loaded, shared by all jobs that asked for it.</summary>
public interface IResourceAsset
{
    string Name { get; }

    /// <summary>See <see cref="AssetNames"/>.</summary>
    int Hash { get; }

    /// <summary>From 0 to 1.</summary>
    float Progress { get; }

    /// <summary>Nothing before loading has begun, false while it runs, true when it has ended, even without a result.</summary>
    bool? IsLoaded { get; set; }

    /// <summary>Goes on with loading, if this is the job that drives it.</summary>
    void Tick(IResourceLoaderJob job);

    /// <summary>Begins to load, if nobody has yet, and notes the job as a user.</summary>
    bool Load(IResourceLoaderJob job);

    /// <returns>False while a job uses the asset.</returns>
    bool Unload();

    /// <summary>Forgets the job; the next user drives the loading.</summary>
    /// <returns>Whether no other job uses the asset.</returns>
    bool Terminate(IResourceLoaderJob job);

    void ReleaseJob(IResourceLoaderJob job);
}
