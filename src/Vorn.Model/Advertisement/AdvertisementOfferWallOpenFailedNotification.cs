/*
 * Tells the views that the offer wall failed; the message may be null.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class AdvertisementOfferWallOpenFailedNotification
    : CustomViewNotification<AdvertisementOfferWallOpenFailedNotification>
{
    public string? ErrorMessage;
}
