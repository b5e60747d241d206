/*
 * Carries to the views whether a rewarded video can be shown now.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class AdvertisementRewardedVideoAvailabilityChangedNotification
    : CustomViewNotification<AdvertisementRewardedVideoAvailabilityChangedNotification>
{
    public bool IsAvailable;
}
