/*
 * Parses short phrases with anchored patterns, so a phrase has to fit as a whole. The node passed
 * along is there only for the error, which then names the place in the source file.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Capture = System.Text.RegularExpressions.Group;

namespace ContentTool;

/// <summary>The small phrases that values are made of: "12 wheat", "15 min", "level 5 to 9".</summary>
internal static partial class Words
{
    /// <summary>
    /// Empty items vanish: "a, , b" gives two parts, and an empty text gives none.
    /// </summary>
    public static string[] List(string text) => text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    /// <summary>"60 coins, 5 timber"; a thing without a number counts once.</summary>
    public static IEnumerable<(long Count, string Thing)> Amounts(Node node) => List(node.Value).Select(part => Amount(part, node));

    public static (long Count, string Thing) Amount(string text, Node node)
    {
        // "12 wheat" gives (12, "wheat") and "wheat" gives (1, "wheat"). A bare "12" fails,
        // because the thing must begin with a small letter.
        var match = AmountForm().Match(text);
        return match.Success
            ? (Number(match.Groups[1]) ?? 1, match.Groups[2].Value)
            : throw node.Fault($"\"{text}\" is no amount such as \"12 wheat\"");
    }

    /// <summary>"45 s", "10 min", "2 h", "3 days" in seconds.</summary>
    public static double Seconds(string text, Node node)
    {
        var match = TimeForm().Match(text);
        if (!match.Success)
            throw node.Fault($"\"{text}\" is no time such as \"15 min\"");
        // The pattern admits only these units and "day" or "days", so the default case means days.
        // "2 h" becomes 2 * 3600 = 7200.
        double unit = match.Groups[2].Value switch { "s" => 1, "min" => 60, "h" => 3600, _ => 86400 };
        return double.Parse(match.Groups[1].Value, CultureInfo.InvariantCulture) * unit;
    }

    /// <summary>"level 5", "satisfaction 70 to 85", "quest hens".</summary>
    public static (string Thing, long? Minimum, long? Maximum) Range(string text, Node node)
    {
        var match = RangeForm().Match(text);
        if (!match.Success)
            throw node.Fault($"\"{text}\" is no condition such as \"level 5\"");
        // A bound that is not written is null, not 0: "level 5" has minimum 5 and no maximum.
        return (match.Groups[1].Value, Number(match.Groups[2]), Number(match.Groups[3]));
    }

    /// <summary>
    /// An optional group that took no part in the match gives null, which callers can tell from a
    /// written 0.
    /// </summary>
    private static long? Number(Capture digits) => digits.Success ? long.Parse(digits.Value, CultureInfo.InvariantCulture) : null;

    [GeneratedRegex(@"^(?:(\d+) )?([a-z]\S*(?: \S+)*)$")]
    private static partial Regex AmountForm();

    [GeneratedRegex(@"^([\d.]+) (s|min|h|days?)$")]
    private static partial Regex TimeForm();

    /// <summary>
    /// The thing takes as few words as possible, so "level to 9" gives "level" with only a maximum
    /// of 9. A greedy match would swallow "to" and make 9 the minimum.
    /// </summary>
    [GeneratedRegex(@"^([a-z]\S*(?: (?:/ )?[a-z]\S*)*?)(?: (\d+))?(?: to (\d+))?$")]
    private static partial Regex RangeForm();
}
