namespace Vorn.Scenic;

/// <summary>The player wants to tear something down or put it away.</summary>
public sealed class ScenicTileObjectOptionOpenNotification : CustomViewNotification<ScenicTileObjectOptionOpenNotification>
{
    public required TileObjectItem Item;

    public ViewEventAction Action;
}
