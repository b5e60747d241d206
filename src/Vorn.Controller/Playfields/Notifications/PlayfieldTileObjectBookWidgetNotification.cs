namespace Vorn.Controller;

/// <summary>Buys a widget for an object.</summary>
public sealed class PlayfieldTileObjectBookWidgetNotification
    : CustomControllerNotification<PlayfieldTileObjectBookWidgetNotification>
{
    public required OfferItem OfferItem;

    public required TileObjectItem Owner;
}
