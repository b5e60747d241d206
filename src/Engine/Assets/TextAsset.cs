using System.Text;

namespace Engine;

/// <summary>A file of the content as it stands: definitions, translations, settings.</summary>
public sealed class TextAsset(string name, byte[] bytes)
{
    internal static readonly AssetKind Kind = new(typeof(TextAsset), "Export", Read);

    /// <summary>Without folder and ending.</summary>
    public string Name => name;

    public byte[] Bytes => bytes;

    public string Text => Encoding.UTF8.GetString(bytes.AsSpan().StartsWith(Encoding.UTF8.Preamble) ? bytes.AsSpan(3) : bytes);

    /// <summary>All texts that lie directly in a folder such as "Model/Data", in the order of their names.</summary>
    public static IReadOnlyList<TextAsset> LoadFolder(string folder)
    {
        string path = Path.Combine(Assets.Root, folder);
        // Without options it would find what file managers leave, too.
        string[] files = Directory.Exists(path) ? Directory.GetFiles(path, "*", new EnumerationOptions()) : [];
        return [.. files.Order(StringComparer.Ordinal).AsParallel().AsOrdered().Select(Read)];
    }

    /// <summary>One text such as "Model/cfg"; null when there is none.</summary>
    public static TextAsset? Load(string path)
    {
        string file = Path.Combine(Assets.Root, path), folder = Path.GetDirectoryName(file)!;
        string? found = Directory.Exists(folder) ? Directory.GetFiles(folder, Path.GetFileName(file) + ".*").FirstOrDefault() : null;
        return found != null ? Read(found) : File.Exists(file) ? Read(file) : null;
    }

    private static TextAsset Read(string path) => new(Path.GetFileNameWithoutExtension(path), File.ReadAllBytes(path));
}
