/*
 * Turns four notifications into the steps of an offer wall visit. A shop selection is checked and
 * counted by the base class before the command that opens the wall; closing the wall brings the
 * explanation, a failed opening a toast, and a reward goes to PayReward.
 */
namespace Tormelin;

/// <summary>Opens the offer wall for the shop, pays its credits and explains it once.</summary>
public sealed class AdvertisementOfferWallMediator : AdvertisementMediatorBase<AdvertisementOfferWallMediator>
{
    /// <summary>
    /// A case in HandleNotification also needs its ID in this list, or it is not reached.
    /// </summary>
    public override void OnRegister() => View.RegisterObserver(this,
    [
        ScenicShopOfferItemSelectedNotification.ID,
        AdvertisementOfferWallClosedNotification.ID,
        AdvertisementOfferWallOpenFailedNotification.ID,
        AdvertisementOfferWallRewardedNotification.ID,
    ]);

    public override void HandleNotification(IViewNotification notification)
    {
        switch (notification)
        {
            case ScenicShopOfferItemSelectedNotification selected:
                // For other shop items this is false, and nothing is counted or opened.
                if (CountOfferWallRequest(selected))
                    Controller.ExecuteCommand(new AdvertisementShowOfferWallNotification());
                break;
            case AdvertisementOfferWallClosedNotification:
                AdvertisementMessages.DisplayOfferWallInfo(Facade, "popup_ironsource_offerwall_info");
                break;
            case AdvertisementOfferWallOpenFailedNotification:
                AdvertisementMessages.Apologise(Facade);
                break;
            case AdvertisementOfferWallRewardedNotification rewarded:
                // An amount below 1 is dropped there, without toast or booking.
                PayReward(rewarded.Reward);
                break;
        }
    }
}
