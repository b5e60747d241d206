using Common.Utility;

namespace Vorn.Scenic;

/// <summary>The files of one folder below the player's data.</summary>
/// <param name="files">Replaces files; tests let it fail.</param>
public sealed class PersistentDataHandler(FileReplacer files, params string[] subFolders)
{
    private const int MaxLength = 256 << 20;

    private readonly string baseFolder = Path.Combine(subFolders);

    public PersistentDataHandler(params string[] subFolders)
        : this(new FileReplacer(), subFolders)
    {
    }

    public string GetCombinedFolderName(params string[] folders) => Path.Combine([baseFolder, .. folders]);

    public string GetCombinedFileName(string fileName, params string[] folders) =>
        Path.Combine(GetCombinedFolderName(folders), fileName);

    /// <summary>Full paths, in the order of their names.</summary>
    public IEnumerable<string> GetFiles(string pattern, params string[] folders) =>
        GetCombinedFolderName(folders) is var folder && Directory.Exists(folder)
            ? Directory.GetFiles(folder, pattern).Order(StringComparer.Ordinal)
            : [];

    /// <summary>Pipes and devices have no length; reading them may block for ever.</summary>
    /// <exception cref="InvalidDataException">It can't be one of ours.</exception>
    public static byte[] ReadFile(string path)
    {
        var target = File.ResolveLinkTarget(path, returnFinalTarget: true) ?? new FileInfo(path);
        return target is FileInfo { Length: > 0 and <= MaxLength }
            ? File.ReadAllBytes(path)
            : throw new InvalidDataException($"{path} is empty, too long or no file.");
    }

    public byte[] Read(string fileName, params string[] folders) => ReadFile(GetCombinedFileName(fileName, folders));

    /// <summary>The old file stays whole until the new one is.</summary>
    public void Write(byte[] bytes, string fileName, params string[] folders)
    {
        Directory.CreateDirectory(GetCombinedFolderName(folders));
        files.Replace(GetCombinedFileName(fileName, folders), bytes);
    }

    public bool FileExists(string fileName, params string[] folders) => File.Exists(GetCombinedFileName(fileName, folders));

    public void DeleteFile(string fileName, params string[] folders) => File.Delete(GetCombinedFileName(fileName, folders));

    public void DeleteFolder(params string[] folders)
    {
        if (GetCombinedFolderName(folders) is var folder && Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
    }
}
