/*
 * Tells the views that a rewarded video finished; the reward comes separately.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class AdvertisementRewardedVideoFinishedNotification
    : CustomViewNotification<AdvertisementRewardedVideoFinishedNotification>;
