namespace Common.Resource;

/// <summary>Makes loading jobs and keeps the assets that they share.</summary>
public interface IResourceLoader
{
    IResourceLoaderJob CreateJob(
        string name, ResourceLoadCallback? callback = null, object?[]? callbackArguments = null);

    /// <summary>The job begins when a worker pool runs it.</summary>
    IResourceLoaderJob CreateJob(
        string[] names, ResourceLoadCallback? callback = null, object?[]? callbackArguments = null);

    IResourceAsset? GetAsset(string name);

    bool HasAsset(string name);

    bool IsLoaded(string name);

    /// <returns>Whether the asset is gone now; false while a job uses it.</returns>
    bool UnloadAsset(string name);

    /// <summary>Takes all jobs off their assets, without ending them.</summary>
    bool TerminateAll();

    /// <param name="finished">False for a cancelled job.</param>
    void JobCompleteCallback(IResourceLoaderJob job, List<IResourceAsset> assets, bool finished);
}
