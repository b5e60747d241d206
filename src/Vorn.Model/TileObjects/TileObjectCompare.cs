namespace Vorn.Model;

/// <summary>Tells on which side of each other two tile objects stand; 0 if they share a tile. It is no order to sort by.</summary>
public sealed class TileObjectCompare : IComparer<TileObjectItem>
{
    public int Compare(TileObjectItem? x, TileObjectItem? y)
    {
        ArgumentNullException.ThrowIfNull(x);
        ArgumentNullException.ThrowIfNull(y);
        return Compare(x, y, x.PositionTileX, x.PositionTileZ);
    }

    /// <summary>Compares them as if the first stood on the given tile.</summary>
    public static int Compare(TileObjectItem x, TileObjectItem y, int overridePosX, int overridePosZ)
    {
        var (first, second) = (x.Definition.GetFootprint(overridePosX, overridePosZ), y.Footprint);
        return second.MinX > first.MaxX ? 1
            : first.MinX > second.MaxX || second.MinZ > first.MaxZ ? -1
            : first.MinZ > second.MaxZ ? 1
            : 0;
    }
}
