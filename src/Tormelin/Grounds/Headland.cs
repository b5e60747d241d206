namespace Tormelin;

/// <summary>The land around the castle: to which zone each tile belongs, and which of them still sleep under the mist.</summary>
internal sealed class Headland
{
    private const int Side = Coast.Shore;

    private readonly ItemManager world;
    private readonly PlayfieldZoneDefinition?[,] zones = new PlayfieldZoneDefinition?[Side, Side];
    private readonly bool[,] awakeTiles = new bool[Side, Side];
    private HashSet<PlayfieldZoneDefinition> awake = [];

    public Headland(ItemManager world)
    {
        this.world = world;
        foreach (var zone in world.Definitions.PlayfieldZones.Entries)
        {
            var bounds = zone.Points;
            for (int x = Math.Max(1, (int)bounds.MinX + 1); x <= Math.Min(Side, bounds.MaxX); x++)
            {
                for (int z = Math.Max(-Side, (int)bounds.MinZ); z < Math.Min(0, bounds.MaxZ); z++)
                    zones[x - 1, z + Side] = zone;
            }
        }
    }

    /// <summary>Looks up which zones are the player's by now.</summary>
    /// <returns>Those that were not when it last looked.</returns>
    public List<PlayfieldZoneDefinition> Refresh()
    {
        var before = awake;
        awake = [.. PlayfieldZoneDefinition.GetOwningZonesDefinitions(world)];
        for (int x = 0; x < Side; x++)
        {
            for (int z = 0; z < Side; z++)
                awakeTiles[x, z] = zones[x, z] is { } zone && awake.Contains(zone);
        }

        return [.. awake.Except(before)];
    }

    public static (int X, int Z) MiddleOf(PlayfieldZoneDefinition zone) => ((zone.Area.MinX + zone.Area.MaxX) / 2, (zone.Area.MinZ + zone.Area.MaxZ) / 2);

    public IEnumerable<PlayfieldZoneDefinition> GetAsleep() => world.Definitions.PlayfieldZones.Entries.Except(awake);

    /// <summary>Forest and forelands belong to the nearest zone.</summary>
    public PlayfieldZoneDefinition? ZoneAt(int x, int z) => zones[Column(x), Row(z)];

    public bool IsAsleep(int x, int z) => !awakeTiles[Column(x), Row(z)];

    /// <summary>How many of the four tiles around a corner sleep.</summary>
    public float GetSleep(int x, int z)
    {
        int asleep = 0;
        for (int i = 0; i < 4; i++)
            asleep += IsAsleep(x + (i % 2), z - (i / 2)) ? 1 : 0;
        return asleep / 4f;
    }

    private static int Column(int x) => Math.Clamp(x, 1, Side) - 1;

    private static int Row(int z) => Math.Clamp(z, -Side, -1) + Side;
}
