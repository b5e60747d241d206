namespace Common.Utility;

public static class IOHelper
{
    /// <summary>Copies the files that match the pattern and, if recursive, every file of the folders below.</summary>
    /// <param name="onErrorResume">A file that can't be copied is left out instead of ending the copy.</param>
    public static void CopyDirectory(
        string sourceDirName, string destDirName, bool recursive, string searchPatterns, bool overwrite, bool onErrorResume)
    {
        var source = new DirectoryInfo(sourceDirName);
        if (!source.Exists)
        {
            throw new DirectoryNotFoundException(
                "Source directory does not exist or could not be found: " + sourceDirName);
        }

        // Listed first: the copy may lie inside the source.
        var folders = source.GetDirectories();
        Directory.CreateDirectory(destDirName);
        foreach (var file in source.GetFiles(searchPatterns))
        {
            try
            {
                file.CopyTo(Path.Combine(destDirName, file.Name), overwrite);
            }
            catch (Exception failure) when (onErrorResume && failure is IOException or UnauthorizedAccessException)
            {
                // The caller prefers the other files to none.
            }
        }

        if (!recursive)
            return;

        foreach (var folder in folders)
            CopyDirectory(folder.FullName, Path.Combine(destDirName, folder.Name), true, "*", overwrite, onErrorResume);
    }

    /// <summary>
    /// A rooted part replaces those before it. Names that come from outside must be refused if they are rooted or hold "..".
    /// </summary>
    public static string CombinePaths(params string[] paths)
    {
        ArgumentNullException.ThrowIfNull(paths);
        return paths.Aggregate(Path.Combine);
    }
}
