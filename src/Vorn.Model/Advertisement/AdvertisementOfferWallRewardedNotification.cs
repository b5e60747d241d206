/*
 * Hands the views a reward that the offer wall reported.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class AdvertisementOfferWallRewardedNotification
    : CustomViewNotification<AdvertisementOfferWallRewardedNotification>
{
    public required AdvertisementReward Reward;
}
