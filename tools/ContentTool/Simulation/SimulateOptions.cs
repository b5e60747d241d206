using System.Globalization;

namespace ContentTool;

/// <summary>What follows "./content simulate". Of an option that is given twice the last counts.</summary>
internal sealed record SimulateOptions(
    int Days = 30, int Seed = 7, int Visits = PlayReport.UsualVisits, int? Level = null, DateTime? Start = null, string? Folder = null,
    bool TellsMore = false)
{
    /// <returns>None if a word makes no sense.</returns>
    public static SimulateOptions? Parse(string[] words) => words.Where(word => word != "--report").Chunk(2).Aggregate(
        (SimulateOptions?)new(TellsMore: words.Contains("--report")),
        (options, pair) => options is null ? null : pair switch
        {
            ["--days", var text] when Number(text) is { } days => options with { Days = days },
            ["--seed", var text] when Number(text) is { } seed => options with { Seed = seed },
            ["--visits", var text] when Number(text) is > 0 and var visits => options with { Visits = visits },
            ["--level", var text] when Number(text) is { } level => options with { Level = level },
            ["--start", var text] when DateTime.TryParse(text, CultureInfo.InvariantCulture, out var start) =>
                options with { Start = start },
            ["--save", var folder] => options with { Folder = folder },
            _ => null,
        });

    private static int? Number(string text) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int value) ? value : null;
}
