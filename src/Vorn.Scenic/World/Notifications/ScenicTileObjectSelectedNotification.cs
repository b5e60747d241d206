namespace Vorn.Scenic;

/// <summary>The player has tapped this thing.</summary>
public sealed class ScenicTileObjectSelectedNotification : CustomViewNotification<ScenicTileObjectSelectedNotification>
{
    public required TileObjectItem Item;
}
