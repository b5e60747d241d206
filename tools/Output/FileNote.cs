using System.Text;

namespace Output;

/// <summary>
/// A named text inside a binary file, in whatever room the file's format has for comments. No merge can part a file from its notes.
/// </summary>
public static class FileNote
{
    public static string Write(string name, string text) => $"[rendered {name}:{text}]";

    /// <summary>Null when the file has none of this name.</summary>
    public static string? Read(ReadOnlySpan<byte> file, string name)
    {
        byte[] start = Encoding.UTF8.GetBytes(Write(name, "")[..^1]);
        int at = file.LastIndexOf(start);
        if (at < 0)
            return null;
        var rest = file[(at + start.Length)..];
        return rest.IndexOf((byte)']') is var length and >= 0 ? Encoding.UTF8.GetString(rest[..length]) : null;
    }
}
