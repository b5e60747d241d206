namespace Engine;

/// <summary>
/// Loads everything of one name without holding up the game: the files are read on other threads,
/// and the objects are built on the main thread when it next asks whether the request is done.
/// </summary>
public sealed class AssetRequest : IDisposable
{
    private readonly IReadOnlyList<AssetFile> files;
    private readonly Task<object>?[] reading;
    private readonly List<(string Name, object Asset)> assets = [];

    /// <param name="name">An alias, or the name of a bundle that was made from one.</param>
    public AssetRequest(string name)
    {
        Name = name;
        files = Engine.Assets.FilesOf(name);
        reading = [.. files.Select(file => Engine.Assets.IsLoaded(file) ? null : Engine.Assets.ReadAside(() => file.Kind.Read(file.Path)))];
        if (files.Count == 0)
            Error = $"\"{name}\": the content has no such asset.";
    }

    public string Name { get; }

    /// <summary>Also true when it failed.</summary>
    public bool Done
    {
        get
        {
            Build();
            return Error != null || assets.Count == files.Count;
        }
    }

    /// <summary>0 to 1.</summary>
    public float Progress => Done ? 1 : (float)reading.Count(task => task is null or { IsCompleted: true }) / (files.Count + 1);

    public string? Error { get; private set; }

    public IReadOnlyList<(string Name, object Asset)> Assets => assets;

    /// <summary>Null until done, and after a failure.</summary>
    public object? Main => Done && Error == null ? assets[0].Asset : null;

    /// <summary>Stops waiting. What was loaded stays loaded until <see cref="Assets.Release"/>.</summary>
    public void Dispose() => Error ??= assets.Count == files.Count ? null : "The request was given up.";

    private void Build()
    {
        while (Error == null && assets.Count < files.Count)
        {
            var (file, task) = (files[assets.Count], reading[assets.Count]);
            if (task is { IsCompleted: false })
                return;
            try
            {
                assets.Add(
                    (file.Alias, task == null ? Engine.Assets.Load(file) : Engine.Assets.Finish(file, task.GetAwaiter().GetResult())));
            }
            catch (Exception failure) when (failure is AssetException or IOException or InvalidDataException or UnauthorizedAccessException)
            {
                Error = failure.Message;
            }
        }
    }
}
