namespace Tormelin;

/// <summary>The player wants to shorten a building's wait by watching a video.</summary>
public sealed class TileObjectAdvertisementBoostExecuteNotification
    : CustomViewNotification<TileObjectAdvertisementBoostExecuteNotification>
{
    public TileObjectItem? Item;
}
