/*
 * Forwards the end of one tutorial quest and early level-ups to the mobile tracking service.
 * OnRegister decides by trackLevels which notifications arrive, and HandleNotification passes on
 * those that match.
 */
namespace Tormelin;

/// <summary>Reports the end of the first tutorial and, if told so, the first levels.</summary>
public sealed class MobileAppTrackingMediator(ScenicTrackingMobileAppTracking mobileAppTracking, bool trackLevels)
    : ScenicMediator<MobileAppTrackingMediator>
{
    private const uint QuestIdQuestbook02 = AnalyticEventsMediator.QuestIdQuestbook02;
    private const long LastTrackedLevel = 5;

    /// <summary>
    /// Fails when the mediator is created rather than at the first report.
    /// </summary>
    private readonly ScenicTrackingMobileAppTracking mobileAppTracking =
        mobileAppTracking ?? throw new ArgumentNullException(nameof(mobileAppTracking));

    // In an old world another item may have taken the number of the definition.
    private QuestItem? LastTutorialQuest =>
        Facade.ItemManager.Quests.GetEntryByDefinition(QuestIdQuestbook02) ?? Facade.ItemManager.Quests[QuestIdQuestbook02];

    /// <summary>
    /// Without trackLevels the level notification is not subscribed, so its case below stays idle.
    /// </summary>
    public override void OnRegister() => View.RegisterObserver(
        this, trackLevels ? [QuestViewStateChangedNotification.ID, UserLeveledUpNotification.ID] : [QuestViewStateChangedNotification.ID]);

    public override void HandleNotification(IViewNotification notification)
    {
        switch (notification)
        {
            // The pattern rules out a null quest, so nothing matches when LastTutorialQuest finds
            // none.
            case QuestViewStateChangedNotification { QuestItem: { ViewState: QuestViewState.Yield or QuestViewState.Completed } quest }
                when quest == LastTutorialQuest:
                mobileAppTracking.TrackTutorialComplete();
                break;
            // Level 5 is sent as "Level 5"; level 6 is ignored.
            case UserLeveledUpNotification { Level: <= LastTrackedLevel and var level }:
                mobileAppTracking.TrackCustomAction($"Level {level}");
                break;
        }
    }
}
