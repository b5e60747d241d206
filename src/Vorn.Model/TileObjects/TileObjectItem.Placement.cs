/*
 * Answers where a tile object stands, what lies around it and whether it could stand elsewhere.
 * Footprint is computed on each read from the definition and the current anchor, and the adjacency
 * and zone tests compare it with other areas. Methods with an override position pass the question
 * on to Definition, so a spot can be tried without moving the object. Callers bring the objects or
 * the playfield to test against; nothing here changes any state.
 */
namespace Vorn.Model;

public partial class TileObjectItem
{
    /// <summary>The tiles that it covers where it stands.</summary>
    public TileArea Footprint => Definition.GetFootprint(PositionTileX, PositionTileZ);

    public bool IsTileInside(int positionTileX, int positionTileZ) => Footprint.Contains(positionTileX, positionTileZ);

    /// <summary>Whether standing there, turned like that, on that playfield would be anything new.</summary>
    public bool HasChanged(int positionTileX, int positionTileZ, byte rotation, PlayfieldItem playfieldItem) =>
        rotation != Rotation || positionTileX != PositionTileX || positionTileZ != PositionTileZ
        || !playfieldItem.PersistentStock.Contains(this);

    /// <summary>
    /// The override position stands in for the stored anchor, and the object passes itself along,
    /// since it may be among the given objects.
    /// </summary>
    public bool HasNoIntersectingTileObjects(
        IEnumerable<TileObjectItem> tileObjectItems, int overridePosX, int overridePosZ) =>
        Definition.HasNoIntersectingTileObjects(tileObjectItems, overridePosX, overridePosZ, this);

    public TileObjectItem[] GetIntersectingTileObjects(
        IEnumerable<TileObjectItem> tileObjectItems, int overridePosX, int overridePosZ) =>
        Definition.GetIntersectingTileObjects(tileObjectItems, overridePosX, overridePosZ, this);

    /// <summary>The others within one tile, corners included.</summary>
    public List<TileObjectItem> GetAdjacentTileObjectItems(IEnumerable<TileObjectItem> sources)
    {
        // Growing by one tile on every side turns touching into overlapping: a footprint of 2 by 2
        // is compared as 4 by 4, so a neighbour that meets it only at a corner counts too.
        var surroundings = Footprint.Grow(1);
        return [.. sources.Where(item => item != this && item.Footprint.Overlaps(surroundings))];
    }

    /// <summary>Any zone of the content, owned or not.</summary>
    public bool IsPartlyInsideAnyPlayfieldZone()
    {
        // Read once before the loop, because each access to the property computes it again.
        var footprint = Footprint;
        // Needs a Manager: the zones come from its definitions, not from a playfield.
        foreach (var zone in Manager!.Definitions.PlayfieldZones.Entries)
        {
            if (zone.Area.Overlaps(footprint))
                return true;
        }

        return false;
    }

    public bool IsPartlyInsidePlayfieldZone(PlayfieldZoneItem playfieldZoneItem) =>
        playfieldZoneItem.Definition.Area.Overlaps(Footprint);

    /// <summary>
    /// Asks for the spot where the object stands now; the overload also takes a spot it has not
    /// moved to.
    /// </summary>
    public bool IsPartlyInsideOwningPlayfieldZones(PlayfieldItem playfieldItem) =>
        IsPartlyInsideOwningPlayfieldZones(playfieldItem, PositionTileX, PositionTileZ);

    public bool IsPartlyInsideOwningPlayfieldZones(PlayfieldItem playfieldItem, int overridePosX, int overridePosZ) =>
        Definition.IsPartlyInsideOwningPlayfieldZones(playfieldItem, overridePosX, overridePosZ);

    public bool IsCompletelyInsideOwningPlayfieldZones(
        PlayfieldItem playfieldItem, int overridePosX, int overridePosZ) =>
        Definition.IsCompletelyInsideOwningPlayfieldZones(playfieldItem, overridePosX, overridePosZ);

    public bool CheckIsTileObjectPlaceable(PlayfieldItem playfieldItem) =>
        CheckIsTileObjectPlaceable(playfieldItem, PositionTileX, PositionTileZ);

    public bool CheckIsTileObjectPlaceable(PlayfieldItem playfieldItem, int overridePosX, int overridePosZ) =>
        Definition.CheckIsTileObjectPlaceable(playfieldItem, overridePosX, overridePosZ, this);

    public bool CheckIsTileObjectPlaceableAndCompleteInside(
        PlayfieldItem playfieldItem, int overridePosX, int overridePosZ) =>
        Definition.CheckIsTileObjectPlaceableAndCompleteInside(playfieldItem, overridePosX, overridePosZ, this);
}
