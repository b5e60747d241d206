/*
 * Carries to the views whether an offer wall can be shown now.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class AdvertisementOfferWallAvailabilityChangedNotification
    : CustomViewNotification<AdvertisementOfferWallAvailabilityChangedNotification>
{
    public bool IsAvailable;
}
