/*
 * Derives pictures from the finished tile objects: Looks lists every picture to be drawn, and
 * Descriptions writes one JSON text per asset that names them. Both take their assets and levels
 * from LevelsByAsset and count looks alike, so the names agree. The parts and creatures come from
 * NoteParts, so all buildings must be made before either is read.
 */
using System.Globalization;
using System.Text.Json;
using Vorn.Model;

namespace ContentTool;

/// <summary>How tile objects are put together from pictures: one description for each asset, with a look for each level.</summary>
internal sealed partial class Edition
{
    /// <summary>
    /// Stands in the file name as well as in the text.
    /// </summary>
    private const int Resolution = 160;
    private readonly Dictionary<string, List<Node>> extraParts = [];
    private readonly Dictionary<string, string> creatures = [];

    /// <summary>Every look and every part that a description names.</summary>
    public IEnumerable<TileLook> Looks()
    {
        // Size and traits by asset; when several objects share an asset, the last one counts.
        var shapes = new Dictionary<string, TileLook>();
        foreach (var it in all.Where(it => it.IsTileObject))
        {
            string asset = (string)it[Property.RootAsset]!;
            var shape = new TileLook(asset, (long)(it[Property.TileObjectDimensionTileWidth] ?? 1L),
                (long)(it[Property.TileObjectDimensionTileDepth] ?? 1L));
            // Stored for every object, though LevelsByAsset asks for it just for plants.
            shapes[$"{asset}_interstage01"] = shape;
            if (it[Property.TileObjectConstructAsset] is string site)
                shapes[site] = shape;
            // The traits go on a copy, so the building site and the stage between stay without
            // them.
            shapes[asset] = shape with
            {
                Breaks = it[Property.HarvestBuildingRepairTimeDuration] is > 0.0,
                HasPerches = it.Family is not (Family.IdleBuildingEnvironmentDefault or Family.IdleBuildingEnvironmentStatic),
                HasBubbles = $"{it.Family}".StartsWith("HarvestBuilding", StringComparison.Ordinal),
                Creature = creatures.GetValueOrDefault(asset),
            };
        }
        // Each asset that LevelsByAsset names needs an entry in shapes, or the lookup fails: the
        // object, its site and the stage of a plant are all stored above.
        foreach (var (asset, levels) in LevelsByAsset())
        {
            var parts = extraParts.GetValueOrDefault(asset) ?? [];
            var lasting = parts.Where(part => part.Value.EndsWith("hide-never", StringComparison.Ordinal)).Select(part => part.Name);
            // Looks are numbered without gaps: levels 1 and 3 become _level1 and _level2.
            for (int look = 1; look <= levels.Count; look++)
                yield return shapes[asset] with { Name = $"{asset}_level{look}", LastingParts = [.. lasting] };
            foreach (var part in parts)
            {
                // A part takes the size of its building but not its creature or damage. It counts
                // as producing when nothing follows the two words of its position.
                yield return shapes[asset] with
                {
                    Name = part.Name,
                    Breaks = false,
                    Creature = null,
                    Produces = part.Value.Split(' ').Length < 3,
                };
            }
        }
    }

    /// <summary>
    /// The file name is in small letters, while the text inside keeps the asset as written.
    /// </summary>
    private IEnumerable<(string Name, byte[] Content)> Descriptions() =>
        LevelsByAsset().Select(look =>
            ($"Export/tiles__objects__{look.Key.ToLowerInvariant()}_desc.{Resolution}x", Describe(look.Key, look.Value)));

    /// <summary>
    /// Ordinal order keeps the output the same on every machine, and the set drops a level that two
    /// objects share.
    /// </summary>
    private SortedDictionary<string, SortedSet<long>> LevelsByAsset()
    {
        var looks = new SortedDictionary<string, SortedSet<long>>(StringComparer.Ordinal);
        foreach (var it in all.Where(it => it.IsTileObject))
        {
            string asset = (string)it[Property.RootAsset]!;
            // An object without a level counts as level 1.
            Level(asset, (long)(it[Property.TileObjectBuildingLevel] ?? 1L));
            if (it[Property.TileObjectConstructAsset] is string site)
                Level(site, 1);
            if (it.Family == Family.HarvestBuildingPlantDecay)
                Level($"{asset}_interstage01", 1);
        }
        return looks;

        void Level(string asset, long level)
        {
            if (!looks.TryGetValue(asset, out var levels))
                looks[asset] = levels = [];
            levels.Add(level);
        }
    }

    private byte[] Describe(string asset, SortedSet<long> levels)
    {
        using var stream = new MemoryStream();
        // The writer has its own block because it must be closed, and so flushed, before the
        // stream is read below.
        using (var json = new Utf8JsonWriter(stream, new JsonWriterOptions { Indented = true }))
        {
            json.WriteStartObject();
            json.WriteString("asset_name", asset);
            json.WriteNumber("resolution", Resolution);
            json.WriteStartObject("levels");
            int look = 0;
            foreach (long level in levels)
            {
                // The key is the real level and the picture has the running number, as in Looks:
                // level 3 may show _level2.
                look++;
                json.WriteStartObject(level.ToString(CultureInfo.InvariantCulture));
                json.WriteString("asset_name", $"{asset}_level{look}");
                json.WriteNumber("resolution", Resolution);
                json.WriteString("thumbnail", $"{asset}_level{look}_thumbnail");
                json.WriteStartArray("sprites");
                // Every level lists the same parts.
                foreach (var part in extraParts.GetValueOrDefault(asset) ?? [])
                {
                    // The first two words are the position and the rest are tags: "4 7 hide-never"
                    // gives "(4,7)" and one tag. Fewer than two words would fail below.
                    string[] words = part.Value.Split(' ');
                    json.WriteStartObject();
                    json.WriteString("asset", part.Name);
                    json.WriteStartArray("tags");
                    foreach (string tag in words.Skip(2))
                        json.WriteStringValue(tag);
                    json.WriteEndArray();
                    json.WriteString("local_position", $"({words[0]},{words[1]})");
                    json.WriteEndObject();
                }
                json.WriteEndArray();
                json.WriteEndObject();
            }
            json.WriteEndObject();
            json.WriteEndObject();
        }
        return stream.ToArray();
    }
}
