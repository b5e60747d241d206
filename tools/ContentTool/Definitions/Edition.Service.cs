using System.Globalization;
using System.Text;
using System.Text.Json;

namespace ContentTool;

/// <summary>What a service gives to players while the game goes on. Each gift is a transaction like those of the start.</summary>
internal sealed partial class Edition
{
    private const int ShortestCode = 8;

    private readonly Dictionary<string, List<Node>> service = new() { ["days"] = [], ["code"] = [], ["neighbour"] = [] };

    private void NoteService(Node node)
    {
        service[node.Kind].Add(node);
        node.Find("gives");
    }

    private IEnumerable<(string Name, byte[] Content)> ServiceFiles()
    {
        yield return ("Service/calendar", WriteService("days", (json, node) =>
        {
            var (first, last, weekdays) = Days(node);
            WriteDay("first", first);
            WriteDay("last", last);
            json.WriteStartArray("weekdays");
            foreach (var day in weekdays)
                json.WriteNumberValue((int)day);
            json.WriteEndArray();
            json.WriteBoolean("news", GivesNews(node.Need("gives")));
            WriteGift(json, node);

            void WriteDay(string name, (int Month, int Day) day)
            {
                json.WriteStartArray(name);
                json.WriteNumberValue(day.Month);
                json.WriteNumberValue(day.Day);
                json.WriteEndArray();
            }
        }));
        yield return ("Service/codes", WriteService("code", (json, node) =>
        {
            if (node.Name.Length < ShortestCode || node.Name.Any(letter => !char.IsAsciiLetterUpper(letter) && !char.IsAsciiDigit(letter)))
                throw node.Fault($"is no code of {ShortestCode} or more capitals and digits");
            json.WriteString("code", node.Name);
            WriteGift(json, node);
        }));
        yield return ("Service/neighbours", WriteService("neighbour", (json, node) =>
        {
            json.WriteString("name", texts.All.ContainsKey(node.Name) ? node.Name : throw node.Fault("has no text"));
            json.WriteNumber("level", node.Number);
        }));
    }

    private byte[] WriteService(string kind, Action<Utf8JsonWriter, Node> write)
    {
        using var stream = new MemoryStream();
        using (var json = new Utf8JsonWriter(stream, JsonForm))
        {
            json.WriteStartArray();
            foreach (var node in service[kind])
            {
                json.WriteStartObject();
                Try(() => write(json, node));
                json.WriteEndObject();
            }
            json.WriteEndArray();
        }
        return stream.ToArray();
    }

    /// <summary>News are not saved, so the service sends them at every start; anything beside them would be booked as often.</summary>
    private bool GivesNews(Node gives) =>
        Words.Amounts(gives).Select(gift => Get(gift.Thing, gives).Group == Group.FloatingCampaign).Distinct().ToList() is [bool areNews]
            ? areNews
            : throw gives.Fault("mixes news with things that are saved; give them days of their own");

    private void WriteGift(Utf8JsonWriter json, Node node)
    {
        var gives = node.Need("gives");
        json.WriteNumber("tid", ids[node.Key]);
        json.WriteString(
            "tc",
            Encoding.UTF8.GetString(
                WriteTransaction([.. Words.Amounts(gives).Select(gift => new StartItem(new Reference(gift.Thing, gives), gift.Count))])));
    }

    /// <summary>"every day", "Saturday, Sunday", "1 June to 31 August", or "1 to 7" of each month, whose number is then 0.</summary>
    private static ((int Month, int Day) First, (int Month, int Day) Last, DayOfWeek[] Weekdays) Days(Node node)
    {
        var year = ((1, 1), (12, 31));
        if (node.Value == "every day")
            return (year.Item1, year.Item2, []);
        if (node.Value.Split(" to ") is [var first, var last])
            return (Day(first), Day(last), []);
        return (year.Item1, year.Item2,
            [.. Words.List(node.Value).Select(name =>
                Enum.TryParse(name, out DayOfWeek day) ? day : throw node.Fault($"\"{name}\" is no day"))]);

        (int, int) Day(string text) =>
            int.TryParse(text, out int day) ? (0, day)
            : DateTime.TryParseExact(text, "d MMMM", CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
                ? (date.Month, date.Day)
            : throw node.Fault($"\"{text}\" is no day such as \"1 June\"");
    }
}
