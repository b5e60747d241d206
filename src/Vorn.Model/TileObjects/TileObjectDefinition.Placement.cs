namespace Vorn.Model;

// Whether an object fits at a place. An item that is moved or replaced is passed as "except": it never blocks itself.
public partial class TileObjectDefinition
{
    /// <summary>The tiles that an object of this definition covers; turning it changes nothing.</summary>
    public TileArea GetFootprint(int anchorX, int anchorZ) => new(
        anchorX - (int)DimensionTileWidth + 1, anchorZ, anchorX, anchorZ + (int)DimensionTileDepth - 1);

    /// <summary>Free of other objects, and touching the player's land.</summary>
    public bool CheckIsTileObjectPlaceable(
        PlayfieldItem playfieldItem, int overridePosX, int overridePosZ, TileObjectItem? except = null) =>
        HasFreeTiles(playfieldItem, overridePosX, overridePosZ, except)
        && IsPartlyInsideOwningPlayfieldZones(playfieldItem, overridePosX, overridePosZ);

    /// <summary>Free of other objects, and wholly on the player's land.</summary>
    public bool CheckIsTileObjectPlaceableAndCompleteInside(
        PlayfieldItem playfieldItem, int overridePosX, int overridePosZ, TileObjectItem? except = null) =>
        HasFreeTiles(playfieldItem, overridePosX, overridePosZ, except)
        && IsCompletelyInsideOwningPlayfieldZones(playfieldItem, overridePosX, overridePosZ);

    public bool HasNoIntersectingTileObjects(
        IEnumerable<TileObjectItem> tileObjectItems, int overridePosX, int overridePosZ, TileObjectItem? except = null) =>
        GetIntersectingTileObjects(tileObjectItems, overridePosX, overridePosZ, except).Length == 0;

    public TileObjectItem[] GetIntersectingTileObjects(
        IEnumerable<TileObjectItem> tileObjectItems, int overridePosX, int overridePosZ, TileObjectItem? except = null)
    {
        var footprint = GetFootprint(overridePosX, overridePosZ);
        return [.. tileObjectItems.Where(item => item != except && item.Footprint.Overlaps(footprint))];
    }

    public bool IsPartlyInsideOwningPlayfieldZones(PlayfieldItem playfieldItem, int overridePosX, int overridePosZ)
    {
        var footprint = GetFootprint(overridePosX, overridePosZ);
        foreach (var zone in playfieldItem.Manager!.PlayfieldZones.GetSnapshot())
        {
            if (zone.Definition.Area.Overlaps(footprint))
                return true;
        }

        return false;
    }

    /// <summary>
    /// Inside the rectangle around the player's zones and off every other zone; ground without any zone may be covered.
    /// </summary>
    public bool IsCompletelyInsideOwningPlayfieldZones(PlayfieldItem playfieldItem, int overridePosX, int overridePosZ)
    {
        var footprint = GetFootprint(overridePosX, overridePosZ);
        var land = TileArea.Empty;
        foreach (var zone in playfieldItem.Manager!.PlayfieldZones.GetSnapshot())
            land = land.Union(zone.Definition.Area);

        return land.Contains(footprint) && !PlayfieldZoneDefinition
            .GetNotOwningZonesDefinitions(playfieldItem.Manager).Any(zone => zone.Area.Overlaps(footprint));
    }

    private bool HasFreeTiles(PlayfieldItem playfieldItem, int anchorX, int anchorZ, TileObjectItem? except)
    {
        var footprint = GetFootprint(anchorX, anchorZ);
        foreach (var item in playfieldItem.PersistentStock)
        {
            if (item is TileObjectItem other && other != except && other.Footprint.Overlaps(footprint))
                return false;
        }

        return true;
    }
}
