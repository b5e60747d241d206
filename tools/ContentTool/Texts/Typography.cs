using System.Text.RegularExpressions;

namespace ContentTool;

/// <summary>Writers type plain quotes and dots; players see proper ones.</summary>
internal static partial class Typography
{
    public static string Set(string text, string locale)
    {
        text = text.Replace("...", "…").Replace('\'', '’');
        text = OpeningQuote().Replace(text, "$1“").Replace('"', '”');
        // No line begins with a dash.
        text = text.Replace(" —", "\u00A0—");
        // A number stays beside its word.
        text = text.Replace(" {level}", "\u00A0{level}");
        // French keeps its two-part signs and the words before them on one line.
        return locale == "fr-FR" ? SpacedSign().Replace(text, "\u00A0$1").Replace("« ", "«\u00A0") : text;
    }

    [GeneratedRegex(@"(^|[\s(])""")]
    private static partial Regex OpeningQuote();

    [GeneratedRegex(" ([:;!?»])")]
    private static partial Regex SpacedSign();
}
