namespace Tormelin;

/// <summary>Each land has a bed of mist without trees, on which the sleeper can lie.</summary>
internal sealed class Beds(Headland headland)
{
    // In tiles: the bed's own reach, how far behind it a tower still hides what lies there, and how far the sleeper hides others.
    private const int Size = 2, Tall = 5, OwnHeight = 2;

    /// <summary>From the land's middle, where its landmark may stand; the first of the best counts.</summary>
    private static readonly (int X, int Z)[] Shifts = [(0, 0), (2, 2), (-2, -2), (3, 3), (-3, -3)];

    private readonly Dictionary<PlayfieldZoneDefinition, (int X, int Z)> places = [];

    /// <summary>Only what stands on the land itself counts, so that its bed is the same in every run.</summary>
    public void Choose(IEnumerable<(int X, int Z)> taken)
    {
        var things = taken.ToLookup(tile => headland.ZoneAt(tile.X, tile.Z));
        foreach (var zone in headland.GetAsleep())
        {
            var middle = Headland.MiddleOf(zone);
            places[zone] = Shifts.Select(shift => (middle.X + shift.X, middle.Z + shift.Z)).MinBy(bed => CountInTheWay(bed, things[zone]));
        }
    }

    /// <summary>The nearest one that has nothing tall around it.</summary>
    public (int X, int Z)? FindBest(IEnumerable<(int X, int Z)> taken) =>
        headland.GetAsleep().MinBy(land => land.Points.MinX - land.Points.MaxZ + (8 * CountInTheWay(places[land], taken))) is { } zone
            ? places[zone]
            : null;

    /// <summary>It reaches farther towards the viewer: what grows there would hide the sleeper.</summary>
    public bool Contains(int x, int z) => headland.ZoneAt(x, z) is { } zone && places.TryGetValue(zone, out var bed)
        && Math.Abs(x - 1 - bed.X) <= Size && Math.Abs(z + 1 - bed.Z) <= Size;

    // Across the view his cap takes as much room as four tiles.
    private static int CountInTheWay((int X, int Z) bed, IEnumerable<(int X, int Z)> taken) => taken.Count(other =>
        Math.Abs(other.X - bed.X + other.Z - bed.Z) <= 4 && other.X - bed.X - other.Z + bed.Z is >= -2 * OwnHeight and <= 2 * Tall);
}
