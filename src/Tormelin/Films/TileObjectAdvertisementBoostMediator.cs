/*
 * Plays a rewarded film for a building and, once the reward arrives, fires a boost event on that
 * building. A request stores the building and shows a hint first, unless the player has confirmed
 * it before; the film is then ordered by placement name. The stored building links the request to
 * the later reward or failure notification, and both clear it.
 */
namespace Tormelin;

/// <summary>A film takes an hour off what a building is busy with.</summary>
public sealed class TileObjectAdvertisementBoostMediator(string advertisementPlacementName)
    : ScenicMediator<TileObjectAdvertisementBoostMediator>
{
    private const string KeyAdBoosterDontShowHint = "adbooster_dont_show_hint01";
    private const float BoostSeconds = 3600;

    /// <summary>
    /// The building that waits for its reward. Only one can wait: a new request replaces it.
    /// </summary>
    private TileObjectItem? item;

    public override void OnRegister() => View.RegisterObserver(this,
    [
        TileObjectAdvertisementBoostExecuteNotification.ID,
        AdvertisementRewardedVideoFailedNotification.ID,
        AdvertisementRewardedVideoRewardedNotification.ID,
    ]);

    public override void HandleNotification(IViewNotification notification)
    {
        switch (notification)
        {
            case TileObjectAdvertisementBoostExecuteNotification request:
                Execute(request.Item);
                break;
            case AdvertisementRewardedVideoFailedNotification:
                item = null;
                break;
            case AdvertisementRewardedVideoRewardedNotification { Reward: var reward }
                when reward.PlacementId == advertisementPlacementName && item != null:
                Controller.ExecuteCommand(new PlayerBookNotification { DefinitionId = KnownIds.VideoBoostCounter });
                // The building itself is the actor, so its own behaviour tree receives the event,
                // with 3600 given as seconds.
                Controller.ExecuteCommand(new BehaviourFireEventRegisteredNotification
                {
                    BehaviourActor = item,
                    BehaviourTreeEvent = new BoostEvent { BoostFactor = BoostSeconds, Type = BoostEvent.BoostType.Seconds },
                });
                // Cleared after use, so a second reward notification without a new request boosts
                // nothing.
                item = null;
                break;
        }
    }

    private void Execute(TileObjectItem? building)
    {
        item = building;
        // A missing key reads as 0, so the hint opens until it has been confirmed once.
        if (Preferences.Get(KeyAdBoosterDontShowHint, 0) != 0)
            ShowVideo();
        else
            AdvertisementMessages.OpenHint(Facade, "popup_adbooster_hint_title", "popup_adbooster_hint_info", HandleHint);
    }

    private void HandleHint(ViewEventAction answer)
    {
        // Closing or going back plays no film and leaves the key unset, so the hint appears again
        // next time.
        if (answer is ViewEventAction.Close or ViewEventAction.Back)
            return;

        AdvertisementMessages.Remember(KeyAdBoosterDontShowHint);
        ShowVideo();
    }

    private void ShowVideo() =>
        Controller.ExecuteCommand(new AdvertisementShowRewardedVideoNotification { PlacementName = advertisementPlacementName });
}
