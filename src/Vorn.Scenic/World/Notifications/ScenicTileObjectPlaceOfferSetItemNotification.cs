namespace Vorn.Scenic;

/// <summary>What this offer gives is to be placed.</summary>
public sealed class ScenicTileObjectPlaceOfferSetItemNotification : CustomViewNotification<ScenicTileObjectPlaceOfferSetItemNotification>
{
    public required OfferItem OfferItem;
}
