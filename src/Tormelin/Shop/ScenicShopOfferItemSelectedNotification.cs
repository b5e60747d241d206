namespace Tormelin;

/// <summary>The player has chosen an offer that a service carries out, not the shop.</summary>
public sealed class ScenicShopOfferItemSelectedNotification : CustomViewNotification<ScenicShopOfferItemSelectedNotification>
{
    public OfferItem? OfferItem;
}
