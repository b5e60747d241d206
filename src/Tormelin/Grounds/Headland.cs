namespace Tormelin;

/// <summary>
/// The land around the castle, tile by tile: where it ends, and which of it still sleeps under the mist. Behind the playfield,
/// where nothing can be built, a strip of forest leads down to the sea.
/// </summary>
internal sealed class Headland(ItemManager world)
{
    /// <summary>The playfield's last tiles before the cliffs.</summary>
    public const int Shore = 70;

    /// <summary>No land lies farther before the playfield.</summary>
    public const int Foreland = 3;

    /// <summary>No land lies farther behind the playfield.</summary>
    public const int Forest = 9;

    /// <summary>Leads from the player's first street up to the glades.</summary>
    public static readonly TileArea[] HillRoad = [new(12, -1, 12, 3), new(4, 3, 11, 3), new(13, 3, 14, 3)];

    // In the forest: for the griffin's post and the wishing well at the hill road, and for whoever camps to the left.
    private static readonly TileArea[] Glades = [.. HillRoad, new(3, 4, 6, 7), new(11, 4, 14, 7), new(-4, -12, -2, -10)];

    private HashSet<PlayfieldZoneDefinition> awake = [];

    public List<PlayfieldZoneDefinition> Zones { get; } = [.. world.Definitions.PlayfieldZones.Entries];

    /// <summary>Looks up which zones are the player's by now.</summary>
    /// <returns>Those that were not when it last looked.</returns>
    public List<PlayfieldZoneDefinition> Refresh()
    {
        var before = awake;
        awake = [.. PlayfieldZoneDefinition.GetOwningZonesDefinitions(world)];
        return [.. awake.Except(before)];
    }

    public static bool IsLand(int x, int z) => Array.Exists(Glades, glade => glade.Grow(1).Contains(x, z)) || (x <= Shore + DepthOfForeland(z) && z >= -Shore - DepthOfForeland(x) && x > -DepthOfForest(z) && z < DepthOfForest(-x));

    /// <summary>Nothing tall grows there.</summary>
    public static bool IsGlade(int x, int z) => Array.Exists(Glades, glade => glade.Contains(x, z));

    /// <summary>Land on which the player may build once it is his.</summary>
    public static bool IsPlayfield(int x, int z) => x is >= 1 and <= Shore && z is >= -Shore and <= -1;

    public bool IsAsleep(int x, int z) => ZoneAt(x, z) is not { } zone || !awake.Contains(zone);

    /// <summary>The forest belongs to the nearest zone.</summary>
    public PlayfieldZoneDefinition? ZoneAt(int x, int z)
    {
        (x, z) = (Math.Clamp(x, 1, Shore), Math.Clamp(z, -Shore, -1));
        return Zones.Find(zone => x > zone.Points.MinX && x <= zone.Points.MaxX && z >= zone.Points.MinZ && z < zone.Points.MaxZ);
    }

    /// <summary>How many of the four tiles around a corner sleep.</summary>
    public float GetSleep(int x, int z) => Enumerable.Range(0, 4).Count(i => IsAsleep(x + (i % 2), z - (i / 2))) / 4f;

    // The coast has bays and rocks that stick out.
    private static int DepthOfForeland(int along) => (int)(Foreland * Math.Clamp((Noise.At(along * 0.19f, 7.5f) * 2.4f) - 0.7f, 0, 1));

    private static int DepthOfForest(int along) => Forest - (int)(4 * Noise.At(along * 0.13f, 0.5f));
}
