/*
 * Tells the views that a rewarded video started; carries no data.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class AdvertisementRewardedVideoStartedNotification
    : CustomViewNotification<AdvertisementRewardedVideoStartedNotification>;
