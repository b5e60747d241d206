using System.Text.RegularExpressions;

namespace ContentTool;

internal static partial class GameCode
{
    /// <summary>All lines of the game's code but comments, each with its place.</summary>
    public static IEnumerable<(string Place, string Text)> Lines =>
        from file in Directory.EnumerateFiles("src", "*.cs", SearchOption.AllDirectories)
        from line in File.ReadLines(file).Index()
        where !line.Item.TrimStart().StartsWith("//", StringComparison.Ordinal)
        select ($"{file}:{line.Index + 1}", line.Item);

    public static IReadOnlySet<string> QuotedWords =>
        Lines.SelectMany(line => Quoted().Matches(line.Text)).Select(match => match.Groups[1].Value).ToHashSet();

    [GeneratedRegex("\"(\\w+)\"")]
    private static partial Regex Quoted();
}
