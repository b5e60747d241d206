namespace Engine;

/// <summary>One kind of asset: the folder where its files lie and how they become objects.</summary>
/// <param name="Read">Takes the file's path; runs on any thread.</param>
/// <param name="Build">Takes the alias and what was read; runs on the main thread. Without it the object is ready when read.</param>
/// <param name="Placeholder">What stands in for a missing one, so that the player sees a gap and not a crash.</param>
public sealed record AssetKind(
    Type Type, string Folder, Func<string, object> Read, Func<string, object, object>? Build = null, Func<object>? Placeholder = null)
{
    /// <summary>
    /// For assets that are not files of their own: their aliases, each with what <see cref="Read"/> is given. Takes the content's folder.
    /// </summary>
    public Func<string, IEnumerable<(string Alias, string Path)>>? List { get; init; }

    internal IEnumerable<AssetFile> Files(string root)
    {
        if (List != null)
            return List(root).Select(entry => new AssetFile(this, entry.Alias, entry.Path));
        string folder = Path.Combine(root, Folder);
        // File managers leave hidden files in the folders that they show.
        var visible = new EnumerationOptions { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.Hidden };
        return Directory.Exists(folder)
            ? Directory.EnumerateFiles(folder, "*", visible)
                .Select(path =>
                    new AssetFile(this, Path.ChangeExtension(Path.GetRelativePath(folder, path), null).Replace('\\', '/'), path))
            : [];
    }
}
