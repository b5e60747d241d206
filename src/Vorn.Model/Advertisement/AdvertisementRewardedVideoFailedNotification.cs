/*
 * Tells the views that a rewarded video failed; the message may be null.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class AdvertisementRewardedVideoFailedNotification
    : CustomViewNotification<AdvertisementRewardedVideoFailedNotification>
{
    public string? ErrorMessage;
}
