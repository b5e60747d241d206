namespace Vorn.Controller;

/// <summary>Puts what the offer gives in the place of an object.</summary>
public sealed class PlayfieldTileObjectReplaceOfferNotification
    : CustomControllerNotification<PlayfieldTileObjectReplaceOfferNotification>
{
    public required OfferItem OfferItem;

    public required TileObjectItem ReplaceTileObjectItem;

    public required PlayfieldItem PlayfieldItem;

    /// <summary>The new object does not count as an upgrade of the old one.</summary>
    public bool IsDowngrade;
}
