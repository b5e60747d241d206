/*
 * Reads each land's outline into a set of corners, then spreads from the lands given at the start
 * to every land that shares two corners with one already reached. What is left over is reported.
 * Outline checks the whole text of a path, Steps takes it apart.
 */
using System.Text.RegularExpressions;
using Vorn.Model;

namespace ContentTool;

/// <summary>Lands are bought one after the other, outwards from home: neighbours share two corners.</summary>
internal sealed partial class LandsTouch : EditionRule
{
    public override IEnumerable<string> Faults(Content content)
    {
        var lands = content.Definitions.PlayfieldZones.Entries;
        foreach (var land in lands.Where(land => !Outline().IsMatch(land.SvgPathData)))
            yield return content.Fault(land, $"\"{land.SvgPathData}\" is no outline of steps");

        var corners = lands.ToDictionary(land => land, Corners);
        var reached =
            content.Start.SelectMany(entries => entries).Select(entry => entry.Definition).OfType<PlayfieldZoneDefinition>().ToHashSet();
        // Each round adds one land and searches again from the top, so the order of the
        // definitions doesn't matter. It ends when no land is left that touches.
        while (lands.FirstOrDefault(
            land => !reached.Contains(land) && reached.Any(near => corners[near].Intersect(corners[land]).Count() >= 2)) is { } next)
        {
            reached.Add(next);
        }

        foreach (var land in lands.Except(reached))
            yield return content.Fault(land, "can't be reached from home");
    }

    /// <summary>
    /// "M0 0 h4 v3 h-4 z" gives (0,0), (4,0), (4,3), (0,3). "M4 0 h2 v3 h-2 z" shares (4,0) and
    /// (4,3) with it, so the two touch.
    /// </summary>
    private static HashSet<(int, int)> Corners(PlayfieldZoneDefinition land)
    {
        var corners = new HashSet<(int, int)>();
        int x = 0, z = 0;
        foreach (Match step in Steps().Matches(land.SvgPathData))
        {
            int length = int.Parse(step.Groups[2].ValueSpan, System.Globalization.CultureInfo.InvariantCulture);
            (x, z) = step.Groups[1].ValueSpan switch
            {
                "M" => (length, int.Parse(step.Groups[3].ValueSpan, System.Globalization.CultureInfo.InvariantCulture)),
                "h" => (x + length, z),
                _ => (x, z + length),
            };
            corners.Add((x, z));
        }
        return corners;
    }

    [GeneratedRegex(@"^M-?\d+ -?\d+( [hv]-?\d+)+ z$")]
    private static partial Regex Outline();

    [GeneratedRegex(@"([Mhv])(-?\d+)(?: (-?\d+))?")]
    private static partial Regex Steps();
}
