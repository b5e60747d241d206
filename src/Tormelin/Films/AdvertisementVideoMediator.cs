/*
 * Keeps the film button in step with two conditions: a fulfilled campaign and an available film.
 * Both are checked again on a timer that starts with the view, and after notifications about
 * films. A click sends the command to show a film of this placement and hides the button; the
 * reward arrives later as its own notification and is paid by the base class.
 */
namespace Tormelin;

/// <summary>Shows the film button while the cinema is open and has a film, and pays for the films of its placement.</summary>
public sealed class AdvertisementVideoMediator(
    string placementName, UpdateHandler updateHandler, Func<bool> isRewardedVideoAvailableCallback)
    : AdvertisementMediatorBase<AdvertisementVideoMediator>
{
    private const float PollSeconds = 5;

    /// <summary>
    /// A missing campaign counts as not fulfilled, and the callback is asked only when the campaign
    /// is fulfilled.
    /// </summary>
    private bool DisplayVideoAdUI => IsFulfilled(FindCampaign(KnownIds.VideoCampaign)) && isRewardedVideoAvailableCallback();

    public override void OnRegister() => View.RegisterObserver(this,
    [
        ViewStartedNotification.ID,
        AdvertisementRewardedVideoAvailabilityChangedNotification.ID,
        AdvertisementRewardedVideoFinishedNotification.ID,
        AdvertisementRewardedVideoFailedNotification.ID,
        AdvertisementRewardedVideoRewardedNotification.ID,
    ]);

    public override void HandleNotification(IViewNotification notification)
    {
        switch (notification)
        {
            case ViewStartedNotification:
                // None of the observed notifications reports a change of the campaign, so it is
                // polled every 5 seconds. Repeated calls with the same result change nothing, as
                // EnableVideoAdUI keeps a button that is already there.
                updateHandler.Register(UpdateVideoAdUI, PollSeconds, 0, 0);
                break;
            case AdvertisementRewardedVideoAvailabilityChangedNotification or AdvertisementRewardedVideoFinishedNotification:
                EnableVideoAdUI(DisplayVideoAdUI);
                break;
            case AdvertisementRewardedVideoFailedNotification:
                AdvertisementMessages.Apologise(Facade);
                EnableVideoAdUI(DisplayVideoAdUI);
                break;
            // Rewards of other placements match no case and are left alone.
            case AdvertisementRewardedVideoRewardedNotification { Reward: var reward } when reward.PlacementId == placementName:
                PayReward(reward);
                break;
        }
    }

    public override void Unload()
    {
        // Comes before the base class removes the button, so that no later poll can bring it back.
        updateHandler.Unregister(UpdateVideoAdUI);
        base.Unload();
    }

    protected override void OpenVideoAd()
    {
        Controller.ExecuteCommand(new AdvertisementShowRewardedVideoNotification { PlacementName = placementName });
        // The button returns with the next poll or film notification that finds both conditions
        // met.
        EnableVideoAdUI(false);
    }

    private void UpdateVideoAdUI(float delta) => EnableVideoAdUI(DisplayVideoAdUI);
}
