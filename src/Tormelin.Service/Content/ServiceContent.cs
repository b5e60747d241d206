/*
 * Reads calendar, gift codes and neighbours from three JSON files in the content folder's Service
 * folder.
 */
namespace Tormelin.Service;

/// <summary>The files that "./content build" makes of Service.def.</summary>
internal sealed record ServiceContent(FestiveDays[] Calendar, Dictionary<string, Gift> Codes, (string Name, int Level)[] Neighbours)
{
    /// <summary>
    /// OpenShared calls this at once, so a failure stops the opening; OpenInGame puts it off until
    /// the content is first needed. A code that occurs twice throws.
    /// </summary>
    public static ServiceContent Load(string contentFolder)
    {
        return new(
            [.. Read("calendar").Select(ReadDays)],
            Read("codes").ToDictionary(entry => (string)entry["code"]!, ReadGift),
            [.. Read("neighbours").Select(entry => ((string)entry["name"]!, (int)entry["level"]!))]);

        // Null entries of the array are skipped by OfType.
        IEnumerable<JsonNode> Read(string name) =>
            JsonNode.Parse(File.ReadAllBytes(Path.Combine(contentFolder, "Service", name)))!.AsArray().OfType<JsonNode>();
    }

    /// <summary>
    /// Weekdays are numbers as in DayOfWeek, with 0 for Sunday.
    /// </summary>
    private static FestiveDays ReadDays(JsonNode entry) => new(
        ReadDay(entry["first"]!), ReadDay(entry["last"]!), [.. entry["weekdays"]!.AsArray().Select(day => (DayOfWeek)(int)day!)],
        ReadGift(entry), (bool)entry["news"]!);

    private static (int Month, int Day) ReadDay(JsonNode day) => ((int)day[0]!, (int)day[1]!);

    private static Gift ReadGift(JsonNode entry) => new((long)entry["tid"]!, (string)entry["tc"]!);
}
