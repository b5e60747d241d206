namespace Vorn.Controller;

/// <summary>Forgets what was paid for the object.</summary>
public sealed class PlayfieldTileObjectCancelOfferNotification
    : CustomControllerNotification<PlayfieldTileObjectCancelOfferNotification>
{
    public required TileObjectItem TileObjectItem;
}
