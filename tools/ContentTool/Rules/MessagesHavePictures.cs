using System.Text.RegularExpressions;
using Engine;

namespace ContentTool;

/// <summary>The game chooses the pictures of many messages by name; each of them has been drawn.</summary>
internal sealed partial class MessagesHavePictures : IContentRule
{
    public IEnumerable<string> Faults(string folder)
    {
        Assets.Root = folder;
        return [.. from line in GameCode.Lines
                   from Match alias in Alias().Matches(line.Text)
                   where !Assets.Has<Texture>(alias.Groups[1].Value)
                   select $"{line.Place}: there is no picture \"{alias.Groups[1].Value}\""];
    }

    [GeneratedRegex("""
        "(Icons/[\w-]+)"
        """)]
    private static partial Regex Alias();
}
