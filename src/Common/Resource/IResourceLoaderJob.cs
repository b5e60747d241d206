namespace Common.Resource;

/// <summary>Loads some assets and reports once when all are there.</summary>
public interface IResourceLoaderJob
{
    IResourceLoader Loader { get; }

    long ID { get; }

    bool IsRunning { get; }

    /// <summary>Never called for a cancelled job.</summary>
    ResourceLoadCallback? Callback { get; set; }

    object?[]? CallbackArguments { get; }

    /// <summary>From 0 to 1.</summary>
    float GetLoadingProgress();

    void Start();

    /// <summary>Takes the job off its assets.</summary>
    /// <param name="drop">Also ends the job.</param>
    /// <returns>Whether no other job uses any of its assets.</returns>
    bool Terminate(bool drop);
}
