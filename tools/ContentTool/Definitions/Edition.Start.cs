using System.Text.Json;
using Vorn.Model;

namespace ContentTool;

/// <summary>
/// What a new world holds. Each transaction is booked once in every world, so a released one never changes: its finished
/// file stands in the folder Released and wins over the source; what is new since then goes into a later start block.
/// </summary>
internal sealed partial class Edition
{
    private readonly SortedDictionary<long, List<StartItem>> transactions = [];
    private readonly List<Node> starts = [];
    private readonly Dictionary<long, byte[]> released = [];

    private void ReadReleased(string folder)
    {
        if (Directory.Exists(folder))
        {
            foreach (string file in Directory.GetFiles(folder, "*", new EnumerationOptions { AttributesToSkip = FileAttributes.Hidden }))
            {
                released.Add(long.Parse(Path.GetFileName(file), System.Globalization.CultureInfo.InvariantCulture),
                    File.ReadAllBytes(file));
            }
        }
    }

    private void NoteStart(Node node)
    {
        starts.Add(node);
        foreach (var line in node.Children)
            line.Use();
    }

    private void FillStart()
    {
        foreach (var node in starts)
        {
            if (!long.TryParse(node.Name, out long id) || id < 1 || !transactions.TryAdd(id, []))
                throw node.Fault("needs a number of its own");
            var letters = node.Children.Where(line => line.Kind == "letter").ToDictionary(line => line.Name[0], line => line.Value);
            foreach (var line in node.Children.Where(line => line.Kind != "letter"))
            {
                transactions[id].AddRange(line.Kind switch
                {
                    "place" or "map" when released.Count > 0 && !released.ContainsKey(id) =>
                        throw line.Fault("can't be added after a release: players may have built there"),
                    "everything" => Everything(line, id),
                    "own" => Words.Amounts(line).Select(a => new StartItem(new Reference(a.Thing, line), a.Count)),
                    "land" =>
                        Names(line).Select(land => new StartItem(land, 1, null, new() { [Property.PlayfieldZoneUnlockRewarded] = 1 })),
                    "place" => Words.List(line.Value).Select(at => At(line.Name, at, line)),
                    "map" => Map(line, letters),
                    _ => throw line.Fault("is none of everything, own, land, place, map, letter"),
                });
            }
        }
    }

    /// <summary>
    /// One of each single thing: stores, meters, quests. Their items get the numbers that screens look for, so they come first.
    /// </summary>
    private IEnumerable<StartItem> Everything(Node line, long block)
    {
        var amounts = line.Children.ToDictionary(child => child.Key, child => child.Number);
        foreach (string unknown in amounts.Keys.Except(byName.Keys))
            throw line.Fault($"there is no \"{unknown}\"");
        bool isReleased = released.ContainsKey(block);
        var given = released.Where(file => !isReleased || file.Key == block)
            .SelectMany(file => JsonDocument.Parse(file.Value).RootElement.EnumerateArray())
            .Select(entry => entry.GetProperty("td").GetUInt32()).ToHashSet();
        // A released block keeps to what it gave; a later one gives the rest.
        var things = all.Where(it => it.Group is Group.Playfield or Group.Repository or Group.Resource or Group.User or Group.Quest)
            .Where(it => it[Property.ResourceNumeratorResource] is null && given.Contains(it.Id) == isReleased).ToList();
        foreach (string other in amounts.Keys.Except(things.Select(it => it.Name)))
            throw line.Fault($"does not give \"{other}\"; that belongs to another start block");
        return things
            .OrderBy(it => it.Group switch { Group.Playfield => 0, Group.Repository => 1, Group.Resource => 2, _ => 3 }).ThenBy(it => it.Id)
            .Select(it => new StartItem(new Reference(it.Name, line), it.Group == Group.Resource ? amounts.GetValueOrDefault(it.Name) : 1));
    }

    /// <summary>"7 -6", and behind it "turned" for what looks to the other side, "ripe" for what can be harvested at once.</summary>
    private static StartItem At(string thing, string at, Node line)
    {
        if (at.Split(' ') is not [var x, var z, .. var ways] || !long.TryParse(x, out long tileX) || !long.TryParse(z, out long tileZ))
            throw line.Fault($"\"{at}\" is no place such as \"7 -6\"");
        var place = new Dictionary<Property, long>
        {
            [Property.TileObjectPositionTileX] = tileX,
            [Property.TileObjectPositionTileZ] = tileZ,
        };
        foreach (string way in ways)
        {
            switch (way)
            {
                case "turned":
                    place[Property.TileObjectRotation] = 1;
                    break;
                case "ripe":
                    place[Property.TileObjectConstructTimeFinished] = place[Property.HarvestBuildingRepairTimeFinished] = 1;
                    break;
                default:
                    throw line.Fault($"\"{way}\" is neither turned nor ripe");
            }
        }

        return new StartItem(new Reference(thing, line), 1, new Reference("playfield01", line), place);
    }

    /// <summary>A letter for each tile: to the right x grows, downwards z falls.</summary>
    private static IEnumerable<StartItem> Map(Node line, Dictionary<char, string> letters)
    {
        var (left, top) = Pair(line, " ");
        return from row in line.Children.Select((node, index) => (node, index))
               from cell in row.node.Key.Select((letter, index) => (letter, index))
               where cell.letter != '.'
               let thing = letters.GetValueOrDefault(cell.letter) ?? throw row.node.Fault($"no line \"letter {cell.letter}: …\"")
               let words = thing.Split(' ', 2)
               select At(words[0], $"{left + cell.index} {top - row.index}{(words.Length > 1 ? $" {words[1]}" : "")}", row.node);
    }

    /// <summary>A change to a released block would be lost without a word, so it is a fault.</summary>
    private byte[] Transaction(long id, List<StartItem> items)
    {
        byte[] written = WriteTransaction(items);
        if (!released.TryGetValue(id, out byte[]? frozen))
            return written;

        var block = starts.First(node => node.Name == $"{id}");
        if (!written.SequenceEqual(frozen))
            faults.Add(block.Fault("is in players' saves and can't be changed; add to the last start block").Message);
        return frozen;
    }

    private byte[] WriteTransaction(List<StartItem> items)
    {
        using var stream = new MemoryStream();
        using (var json = new Utf8JsonWriter(stream))
        {
            json.WriteStartArray();
            foreach (var item in items)
            {
                Try(() =>
                {
                    uint id = Find(item.Definition), store = item.Store is null ? 0 : Find(item.Store);
                    json.WriteStartObject();
                    json.WriteNumber("td", id);
                    json.WriteNumber("ta", item.Amount);
                    json.WriteNumber("ti", store);
                    foreach (var (property, value) in item.Values ?? [])
                        json.WriteNumber($"P{(int)property}", value);
                    json.WriteEndObject();
                });
            }

            json.WriteEndArray();
        }
        return stream.ToArray();
    }

    private sealed record StartItem(Reference Definition, long Amount, Reference? Store = null, Dictionary<Property, long>? Values = null);
}
