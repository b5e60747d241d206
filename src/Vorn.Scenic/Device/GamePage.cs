namespace Vorn.Scenic;

/// <summary>A longer text that comes with the game, at an address such as "pages/en/news".</summary>
/// <param name="Lines">All below the title: "## " begins a heading, "- " an entry of a list.</param>
public sealed record GamePage(string Name, string Title, string[] Lines)
{
    /// <summary>What follows a "?" is ignored.</summary>
    /// <returns>None for any other address.</returns>
    public static GamePage? Load(string address)
    {
        string path = address.Split('?')[0];
        if (path.Split('/') is not ["pages", var language, var name] || !IsWord(language) || !IsWord(name))
            return null;

        string[]? lines = TextAsset.Load(path)?.Text.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        return lines is [var title, .. var rest] ? new(name, title.TrimStart('#', ' '), rest) : null;
    }

    private static bool IsWord(string part) => part.Length > 0 && part.All(char.IsAsciiLetterLower);
}
