using System.Numerics;

namespace Tormelin;

/// <summary>
/// Where the land ends. Behind the playfield, where nothing can be built, a strip of forest leads down to the sea; before it
/// lie cliffs with capes and bays.
/// </summary>
internal static class Coast
{
    /// <summary>The playfield's last tiles before the cliffs.</summary>
    public const int Shore = 70;

    /// <summary>How many tiles the land reaches beyond the playfield: towards the viewer, and away from him.</summary>
    public const int Foreland = 5, Forest = 11;

    /// <summary>The bounds of all land.</summary>
    public static readonly TileArea Bounds = new(1 - Forest, -Shore - Foreland, Shore + Foreland, Forest - 1);

    // Leads from the player's first street up to the glades.
    private static readonly TileArea[] HillRoad = [new(12, 0, 12, 3), new(4, 3, 11, 3), new(13, 3, 14, 3)];

    // In the forest: for the griffin's post and the wishing well at the hill road, and for the camp to the left.
    private static readonly TileArea[] Glades = [.. HillRoad, new(3, 4, 6, 7), new(11, 4, 14, 7), new(-4, -14, 0, -10)];

    // The well is also seen from very near: trees on the lawn before it would hide it, and flowers would grow through its floor.
    private static readonly TileArea WellLawn = new(12, 0, 17, 5), WellFloor = new(12, 3, 15, 6);

    // The same for the griffin, who stands before his post.
    private static readonly TileArea PostLawn = new(4, 1, 9, 5), PostFloor = new(5, 4, 6, 5);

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

    /// <summary>Whether all four tiles around a corner are land.</summary>
    public static bool IsInland(int x, int z) => IsLand(x, z) && IsLand(x + 1, z) && IsLand(x, z - 1) && IsLand(x + 1, z - 1);

    /// <summary>Land with the sea beside it.</summary>
    public static bool IsBrink(int x, int z) => !IsLand(x - 1, z) || !IsLand(x + 1, z) || !IsLand(x, z - 1) || !IsLand(x, z + 1);

    /// <summary>Nothing tall grows there.</summary>
    public static bool IsGlade(int x, int z) =>
        WellLawn.Contains(x, z) || PostLawn.Contains(x, z) || Array.Exists(Glades, glade => glade.Contains(x, z));

    /// <summary>Nothing at all grows there.</summary>
    public static bool IsBare(int x, int z) => IsHillRoad(x, z) || PostFloor.Contains(x, z) || (WellFloor.Contains(x, z) && IsGlade(x, z));

    public static bool IsHillRoad(int x, int z) => Array.Exists(HillRoad, road => road.Contains(x, z));

    /// <summary>Land on which the player may build once it is his.</summary>
    public static bool IsPlayfield(int x, int z) => x is >= 1 and <= Shore && z is >= -Shore and <= -1;

    /// <summary>The point of the playfield that is nearest to a place; both are x and z.</summary>
    public static Vector2 Nearest(Vector2 place) => Vector2.Clamp(place, new(0, -Shore), new(Shore, 0));

    /// <summary>How far the land reaches beyond a point on the playfield's edge.</summary>
    public static float GetReach(Vector2 edge, Vector2 outward)
    {
        var at = edge + (outward * 4);
        float bays = Noise.At(at.X * 0.11f, at.Y * 0.11f), coves = Noise.At(at.X * 0.31f, at.Y * 0.31f);
        float swing = Math.Clamp((bays * 1.7f) + (coves * 0.6f) - 0.55f, 0, 1);
        float reach = float.Lerp(1 + (3.2f * swing), 4.5f + (3.5f * swing), Ease((edge.Y - edge.X + Shore) / 16));
        foreach (var glade in Glades)
        {
            // Trees stand between a glade and the sea.
            float needed = Math.Max(glade.MaxZ + 1, 1 - glade.MinX) + 2.2f;
            var within = Vector2.Clamp(edge, Nearest(new(glade.MinX - 1, glade.MinZ)), Nearest(new(glade.MaxX, glade.MaxZ + 1)));
            reach = Math.Max(reach, float.Lerp(needed, reach, Ease((Vector2.Distance(edge, within) - 0.5f) / 6)));
        }

        return reach;
    }

    /// <summary>From 0 to 1 without a kink at either end.</summary>
    public static float Ease(float t) => t <= 0 ? 0 : t >= 1 ? 1 : t * t * (3 - (2 * t));

    /// <summary>A tile is land if its middle lies well within the shoreline.</summary>
    private static bool[,] FindLand()
    {
        bool[,] land = new bool[Bounds.MaxX - Bounds.MinX + 1, Bounds.MaxZ - Bounds.MinZ + 1];
        for (int x = Bounds.MinX; x <= Bounds.MaxX; x++)
        {
            for (int z = Bounds.MinZ; z <= Bounds.MaxZ; z++)
            {
                var middle = new Vector2(x - 0.5f, z + 0.5f);
                var beyond = middle - Nearest(middle);
                land[x - Bounds.MinX, z - Bounds.MinZ] =
                    IsPlayfield(x, z) || beyond.Length() + 0.4f < GetReach(Nearest(middle), Vector2.Normalize(beyond));
            }
        }

        return land;
    }
}
