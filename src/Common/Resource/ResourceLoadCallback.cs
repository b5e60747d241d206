namespace Common.Resource;

/// <summary>Takes the loaded objects by asset name; those that could not be loaded are missing.</summary>
public delegate void ResourceLoadCallback(Dictionary<string, object> result, object?[]? args);
