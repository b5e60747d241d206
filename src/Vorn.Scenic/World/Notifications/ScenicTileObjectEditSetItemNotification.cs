namespace Vorn.Scenic;

/// <summary>This thing is to be moved now.</summary>
public sealed class ScenicTileObjectEditSetItemNotification : CustomViewNotification<ScenicTileObjectEditSetItemNotification>
{
    public required TileObjectItem Item;

    /// <summary>The buttons around it.</summary>
    public ViewEventAction[] Options = [];
}
