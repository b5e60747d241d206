namespace Vorn.Scenic;

/// <summary>This thing is to be moved now.</summary>
public sealed class ScenicTileObjectEditSetItemNotification : CustomViewNotification<ScenicTileObjectEditSetItemNotification>
{
    public required TileObjectItem Item;

    /// <summary>The buttons around it.</summary>
    public ViewEventAction[] Options = [];

    /// <summary>The offer of which one has just been paid for and put down, if this is the next.</summary>
    public OfferItem? Repeated;
}
