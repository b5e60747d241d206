using System.Text;

namespace Engine;

/// <summary>A file of the content as it stands: definitions, translations, settings.</summary>
public sealed class TextAsset(string name, byte[] bytes)
{
    internal static readonly AssetKind Kind = new(typeof(TextAsset), "texts", path => new TextAsset(Path.GetFileNameWithoutExtension(path), File.ReadAllBytes(path)));

    /// <summary>Without folder and ending.</summary>
    public string Name => name;

    public byte[] Bytes => bytes;

    public string Text => Encoding.UTF8.GetString(bytes.AsSpan().StartsWith(Encoding.UTF8.Preamble) ? bytes.AsSpan(3) : bytes);

    /// <summary>All texts that lie directly in a folder such as "Model/Data", in the order of their names.</summary>
    public static IReadOnlyList<TextAsset> LoadFolder(string folder)
    {
        string path = Path.Combine(Assets.Root, Kind.Folder, folder);
        return Directory.Exists(path) ? [.. Directory.GetFiles(path).Order(StringComparer.Ordinal).AsParallel().AsOrdered().Select(file => (TextAsset)Kind.Read(file))] : [];
    }
}
