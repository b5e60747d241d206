/*
 * Relays each event of the advertising service to the views as a notification of its own. The
 * constructor does all the wiring, and the proxy keeps no state and filters nothing. Values,
 * rewards and error messages are passed on as they arrive.
 */
using Common.Mvc;

namespace Vorn.Model;

/// <summary>Tells the views what the advertising service reports.</summary>
public sealed class AdvertisementProxy : CustomProxy<AdvertisementProxy>
{
    /// <summary>
    /// Events raised before this constructor has run are not relayed, so create the proxy before
    /// the service starts to report. Each notification is sent on the thread that raises the event.
    /// The handlers capture the proxy, which keeps it reachable through the service.
    /// </summary>
    public AdvertisementProxy(IAdvertisementImplementor implementor)
    {
        implementor.RewardedVideoAvailabilityChanged += isAvailable => SendNotification(
            new AdvertisementRewardedVideoAvailabilityChangedNotification { IsAvailable = isAvailable });
        implementor.RewardedVideoStarted += () => SendNotification(new AdvertisementRewardedVideoStartedNotification());
        implementor.RewardedVideoFinished += () => SendNotification(new AdvertisementRewardedVideoFinishedNotification());
        implementor.RewardedVideoFailed += message => SendNotification(
            new AdvertisementRewardedVideoFailedNotification { ErrorMessage = message });
        implementor.RewardedVideoRewarded += reward => SendNotification(
            new AdvertisementRewardedVideoRewardedNotification { Reward = reward });
        implementor.OfferWallAvailabilityChanged += isAvailable => SendNotification(
            new AdvertisementOfferWallAvailabilityChangedNotification { IsAvailable = isAvailable });
        implementor.OfferWallOpened += () => SendNotification(new AdvertisementOfferWallOpenedNotification());
        implementor.OfferWallClosed += () => SendNotification(new AdvertisementOfferWallClosedNotification());
        implementor.OfferWallFailed += message => SendNotification(
            new AdvertisementOfferWallOpenFailedNotification { ErrorMessage = message });
        implementor.OfferWallRewarded += reward => SendNotification(
            new AdvertisementOfferWallRewardedNotification { Reward = reward });
    }
}
