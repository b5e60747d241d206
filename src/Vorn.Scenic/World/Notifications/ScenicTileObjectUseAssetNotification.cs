namespace Vorn.Scenic;

/// <summary>Shows a thing by another look.</summary>
public sealed class ScenicTileObjectUseAssetNotification : CustomViewNotification<ScenicTileObjectUseAssetNotification>
{
    public required TileObjectItem TileObjectItem;

    public required string Asset;

    public ushort Level;
}
