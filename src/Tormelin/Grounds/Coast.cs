namespace Tormelin;

/// <summary>
/// Where the land ends. Behind the playfield, where nothing can be built, a strip of forest leads down to the sea; before it
/// some rocks stick out.
/// </summary>
internal static class Coast
{
    /// <summary>The playfield's last tiles before the cliffs.</summary>
    public const int Shore = 70;

    /// <summary>No land lies farther before the playfield, and none farther behind it.</summary>
    public const int Foreland = 3, Forest = 9;

    /// <summary>The bounds of all land.</summary>
    public static readonly TileArea Bounds = new(1 - Forest, -Shore - Foreland, Shore + Foreland, Forest - 1);

    // Leads from the player's first street up to the glades.
    private static readonly TileArea[] HillRoad = [new(12, 0, 12, 3), new(4, 3, 11, 3), new(13, 3, 14, 3)];

    // In the forest: for the griffin's post and the wishing well at the hill road, and for the camp to the left.
    private static readonly TileArea[] Glades = [.. HillRoad, new(3, 4, 6, 7), new(11, 4, 14, 7), new(-4, -12, -2, -10)];

    private static readonly bool[,] Land = FindLand();

    /// <summary>All land, tile by tile.</summary>
    public static IEnumerable<(int X, int Z)> Tiles()
    {
        for (int x = Bounds.MinX; x <= Bounds.MaxX; x++)
        {
            for (int z = Bounds.MinZ; z <= Bounds.MaxZ; z++)
            {
                if (IsLand(x, z))
                    yield return (x, z);
            }
        }
    }

    public static bool IsLand(int x, int z) => Bounds.Contains(x, z) && Land[x - Bounds.MinX, z - Bounds.MinZ];

    /// <summary>Nothing tall grows there.</summary>
    public static bool IsGlade(int x, int z) => Array.Exists(Glades, glade => glade.Contains(x, z));

    public static bool IsHillRoad(int x, int z) => Array.Exists(HillRoad, road => road.Contains(x, z));

    /// <summary>Land on which the player may build once it is his.</summary>
    public static bool IsPlayfield(int x, int z) => x is >= 1 and <= Shore && z is >= -Shore and <= -1;

    private static bool[,] FindLand()
    {
        bool[,] land = new bool[Bounds.MaxX - Bounds.MinX + 1, Bounds.MaxZ - Bounds.MinZ + 1];
        for (int x = Bounds.MinX; x <= Bounds.MaxX; x++)
        {
            for (int z = Bounds.MinZ; z <= Bounds.MaxZ; z++)
            {
                bool isInside = x <= Shore + DepthOfForeland(z) && z >= -Shore - DepthOfForeland(x) && x > -DepthOfForest(z) && z < DepthOfForest(-x);
                land[x - Bounds.MinX, z - Bounds.MinZ] = isInside || Array.Exists(Glades, glade => glade.Grow(1).Contains(x, z));
            }
        }

        return land;
    }

    // There are bays.
    private static int DepthOfForeland(int along) => (int)(Foreland * Math.Clamp((Noise.At(along * 0.19f, 7.5f) * 2.4f) - 0.7f, 0, 1));

    private static int DepthOfForest(int along) => Forest - (int)(4 * Noise.At(along * 0.13f, 0.5f));
}
