/*
 * Hands the views the reward that the service reported for a video.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class AdvertisementRewardedVideoRewardedNotification
    : CustomViewNotification<AdvertisementRewardedVideoRewardedNotification>
{
    public required AdvertisementReward Reward;
}
