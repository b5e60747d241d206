namespace Tormelin;

/// <summary>The land around the castle: to which zone each tile belongs, and which of them still sleep under the mist.</summary>
internal sealed class Headland
{
    /// <summary>So many tiles from awake land the mist is as thick as it gets.</summary>
    public const int Deepest = 9;

    private const int Side = Coast.Shore;

    private readonly ItemManager world;
    private readonly PlayfieldZoneDefinition?[,] zones = new PlayfieldZoneDefinition?[Side, Side];
    private readonly int[,] depths = new int[Side, Side];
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
        List<PlayfieldZoneDefinition> awoken = [.. awake.Except(before)];
        if (awoken.Count > 0)
            MeasureDepths();
        return awoken;
    }

    public static (int X, int Z) MiddleOf(PlayfieldZoneDefinition zone) =>
        ((zone.Area.MinX + zone.Area.MaxX) / 2, (zone.Area.MinZ + zone.Area.MaxZ) / 2);

    public IEnumerable<PlayfieldZoneDefinition> GetAsleep() => world.Definitions.PlayfieldZones.Entries.Except(awake);

    /// <summary>Forest and forelands belong to the nearest zone.</summary>
    public PlayfieldZoneDefinition? ZoneAt(int x, int z) => zones[Column(x), Row(z)];

    public bool IsAsleep(int x, int z) => GetDepth(x, z) > 0;

    /// <summary>How many tiles it is to awake land, up to <see cref="Deepest"/>.</summary>
    public int GetDepth(int x, int z) => depths[Column(x), Row(z)];

    private void MeasureDepths()
    {
        TileArea[] areas = [.. awake.Select(zone => zone.Area)];
        for (int x = 1; x <= Side; x++)
        {
            for (int z = -Side; z < 0; z++)
            {
                int depth = ZoneAt(x, z) is { } zone && awake.Contains(zone) ? 0 : Deepest;
                foreach (var area in areas)
                {
                    int away = Math.Max(Math.Max(area.MinX - x, x - area.MaxX), Math.Max(area.MinZ - z, z - area.MaxZ));
                    depth = Math.Min(depth, Math.Max(1, away));
                }

                depths[Column(x), Row(z)] = depth;
            }
        }
    }

    private static int Column(int x) => Math.Clamp(x, 1, Side) - 1;

    private static int Row(int z) => Math.Clamp(z, -Side, -1) + Side;
}
