namespace Vorn.Scenic;

/// <summary>Something from the inventory is to be placed.</summary>
public sealed class ScenicTileObjectPlaceOnPlayfieldNotification : CustomViewNotification<ScenicTileObjectPlaceOnPlayfieldNotification>
{
    public required TileObjectItem TileObjectItem;

    public required PlayfieldItem TargetPlayfieldItem;
}
