using Vorn.Model;

namespace ContentTool;

internal sealed class StartWorldIsSound : EditionRule
{
    public override IEnumerable<string> Faults(Content content)
    {
        var owned = new HashSet<uint>();
        var places = new List<(RootDefinition Definition, TileArea Area)>();
        foreach (var transaction in content.Start)
        {
            foreach (var entry in transaction)
            {
                if (entry.Definition is not { } it)
                    continue;
                if (entry.Store != 0 && !owned.Contains(entry.Store))
                    yield return content.Fault(it, "is put into a store that no earlier start block has given");
                if (entry.Footprint is not { } area)
                    continue;
                if (places.Find(other => other.Area.Overlaps(area)) is { Definition: { } below })
                    yield return content.Fault(it, $"stands on {below.Name} at {area.MaxX} {area.MinZ}");
                if (!content.Definitions.PlayfieldZones.Entries.Any(zone => zone.Area.Contains(area)))
                    yield return content.Fault(it, $"stands on no land at {area.MaxX} {area.MinZ}");
                places.Add((it, area));
            }
            owned.UnionWith(transaction.Select(entry => entry.Definition?.Id ?? 0));
        }
        // A world with two playfields can't be loaded again.
        foreach (var twice in content.Start.SelectMany(entries => entries).Select(entry => entry.Definition)
            .Where(it => it is not TileObjectDefinition).GroupBy(it => it).Where(same => same.Count() > 1))
        {
            if (twice.Key is { } it)
                yield return content.Fault(it, "is given twice");
        }

        var streets = places.Where(place => place.Definition is StreetDefinition).ToList();
        if (streets.Count > 0)
        {
            var reached = new List<(RootDefinition Definition, TileArea Area)> { streets[0] };
            for (int i = 0; i < reached.Count; i++)
                reached.AddRange(streets.Where(next => !reached.Contains(next) && AreNeighbours(next.Area, reached[i].Area)));
            foreach (var (street, area) in streets.Except(reached))
                yield return content.Fault(street, $"no street leads to {area.MaxX} {area.MinZ}");
        }
        if (!owned.Contains(KnownIds.Storeroom)
            || !content.Definitions.Repositories.GetEntriesByFamily(Family.RespositoryHud).Any(hud => owned.Contains(hud.Id)))
        {
            yield return content.Fault(content.Definitions.Repositories.First!, "the storeroom or the HUD is missing in the start blocks");
        }
    }

    private static bool AreNeighbours(TileArea one, TileArea other) =>
        Math.Abs(one.MaxX - other.MaxX) + Math.Abs(one.MinZ - other.MinZ) == 1;
}
