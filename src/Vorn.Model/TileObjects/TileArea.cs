namespace Vorn.Model;

/// <summary>A rectangle of tiles, all four bounds included.</summary>
public readonly record struct TileArea(int MinX, int MinZ, int MaxX, int MaxZ)
{
    /// <summary>Covers no tile; the start of a growing rectangle.</summary>
    public static TileArea Empty => new(int.MaxValue, int.MaxValue, int.MinValue, int.MinValue);

    public bool Contains(int x, int z) => MinX <= x && x <= MaxX && MinZ <= z && z <= MaxZ;

    public bool Contains(TileArea other) =>
        MinX <= other.MinX && other.MaxX <= MaxX && MinZ <= other.MinZ && other.MaxZ <= MaxZ;

    public bool Overlaps(TileArea other) =>
        MinX <= other.MaxX && other.MinX <= MaxX && MinZ <= other.MaxZ && other.MinZ <= MaxZ;

    /// <summary>The smallest rectangle around both.</summary>
    public TileArea Union(TileArea other) => new(
        Math.Min(MinX, other.MinX), Math.Min(MinZ, other.MinZ), Math.Max(MaxX, other.MaxX), Math.Max(MaxZ, other.MaxZ));

    public TileArea Grow(int tiles) => new(MinX - tiles, MinZ - tiles, MaxX + tiles, MaxZ + tiles);
}
