/*
 * Turns game notifications into named events with text parameters and hands them to LogEvent.
 * OnRegister subscribes and remembers the widgets that exist; HandleNotification then picks the
 * case, and the handlers for quests and offers drop what is not on the tracking lists.
 * LogFortuneWheelReward is a second way in, called directly with a wheel's reward. The small
 * helpers build a new dictionary for each event, since LogEvent adds to what it receives. Only
 * listWidgets changes over time: it holds the widgets known at the last comparison.
 */
using System.Globalization;
using Common.Collection;

namespace Tormelin;

/// <summary>Reports a selection of what happens in the game, and opens the session with the back end. It changes nothing.</summary>
/// <param name="adjustIoTokens">By the key of their event, such as "Quest_Started_4452".</param>
/// <param name="trackRemote">Whether the back end gets the events too.</param>
/// <param name="trackDevice">Whether it is told what computer this is.</param>
public sealed partial class AnalyticEventsMediator(
    SettingManager settingManager,
    ScenicTrackingGoogleConversion? googleConversion,
    ScenicTrackingFlurry? flurry,
    ScenicTrackingAdjustIo? adjustIo,
    bool trackRemote,
    bool trackDevice,
    IReadOnlyDictionary<string, string> adjustIoTokens,
    TimeProvider clock)
    : ScenicMediator<AnalyticEventsMediator>
{
    /// <summary>The two tutorials end with these quests.</summary>
    public const uint QuestIdQuestbook02 = KnownIds.PageTwo, QuestIdMarketPlace01 = KnownIds.SixStalls;

    /// <summary>
    /// LogEvent joins these words with underscores, as in "User_Tutorial01Finished". Changing one
    /// also changes the keys that attributionKeys and the AdjustIo tokens must match.
    /// </summary>
    private const string MainCategoryUser = "User", SubCategoryUserLevelReached = "LevelReached",
        SubCategoryUserTutorial01Finished = "Tutorial01Finished", SubCategoryUserTutorial02Finished = "Tutorial02Finished";

    private const string MainCategorySocial = "Social", SubCategorySocialPublished = "Published";
    private const string MainCategoryTileObjects = "TileObject", SubCategoryTileObjectAdd = "Add";
    private const string MainCategoryQuest = "Quest", SubCategoryQuestStarted = "Started", SubCategoryQuestFinished = "Finished";
    private const string MainCategoryOffer = "Offer", SubCategoryOfferExecuted = "Executed";
    private const string MainCategoryWidget = "Widget", SubCategoryWidgetAdded = "Added", SubCategoryWidgetRemoved = "Removed";

    private const string MainCategoryDemand = "Demand", SubCategoryDemandExecuted = "Executed", SubCategoryDemandBoosted = "Boosted",
        SubCategoryDemandRewarded = "Rewarded";

    private const string MainCategoryFortuneWheel = "FortuneWheel", SubCategoryFortuneWheelBoosted = "Boosted",
        SubCategoryFortuneWheelExecuted = "Executed";

    /// <summary>
    /// Limits the Started and Finished events; the two tutorial events in HandleQuest do not depend
    /// on this list.
    /// </summary>
    private readonly EnhancedHashSet<uint> trackingQuests =
    [
        3968, 4059, 4434, 4436, 4440, 4443, 4445, 4447, 4452, 4473, 5171, 5179, 5181, 5193, 5205, 5219, 6651, 6653, 6659, 6665, 7816, 7953,
        7962, .. Ids(10253, 10279), 10284, 10285, .. Ids(10472, 10478),
    ];

    /// <summary>
    /// Placing a tile object that is not listed here is not reported.
    /// </summary>
    private readonly EnhancedHashSet<uint> trackingTileObjects =
    [
        113, 114, 117, 123, 186, 188, 1553, 1591, 2385, 2400, 2408, 2417, 2446, 2452, 2460, 2463, 2484, 2493, 2494, 3064, 9405, 10332,
        10333,
    ];

    /// <summary>
    /// An offer needs its entry here as well as in attributionKeys to reach AdjustIo, because
    /// HandleOffer filters by this list first.
    /// </summary>
    private readonly EnhancedHashSet<uint> trackingOffers =
        [6517, 8003, 8004, 8005, 8006, 8007, 8009, 8011, 9277, 9278, 10302, 10318, 10319, 10320];

    /// <summary>
    /// Other rewards of a demand are passed over; each listed one gets an event of its own.
    /// </summary>
    private readonly List<uint> demandRewardedDefintion = [KnownIds.GreenGlass, KnownIds.WhiteGlass, KnownIds.RedGlass];
    /// <summary>
    /// What CompareWidgets measures the current widgets against. It must be updated with each
    /// reported change, or the same change would be reported again.
    /// </summary>
    private readonly List<WidgetItem> listWidgets = [];

    public override void OnRegister()
    {
        // Keep this list in step with the cases of HandleNotification: a case whose ID is missing
        // here does not get its notification.
        View.RegisterObserver(
            this,
            [
                QuestViewStateChangedNotification.ID, PlayfieldTileObjectPlacedNotification.ID, OfferExecutedNotification.ID,
                UserRewardedNotification.ID, UserLeveledUpNotification.ID, SocialPublishedNotification.ID,
                DemandExecutedIncreasedNotification.ID, UserUpdateManagerEntryNotification.ID, ViewStartedNotification.ID,
                RemoteSupportRequestedNotification.ID,
            ]);
        // The starting point for CompareWidgets; without it, widgets that the player already had
        // would be reported as added.
        listWidgets.AddRange(Facade.ItemManager.Widgets.GetSnapshot());
    }

    public override void HandleNotification(IViewNotification notification)
    {
        switch (notification)
        {
            // The previous state is passed on because HandleQuest needs it to tell a fresh start
            // from a quest that was already running.
            case QuestViewStateChangedNotification change:
                HandleQuest(change.QuestItem, change.PreviousViewState);
                break;
            case PlayfieldTileObjectPlacedNotification { TileObjectItem.Definition: { } placed }
                when trackingTileObjects.Contains(placed.Id):
                LogEvent(Level, AssetAndId(placed), MainCategoryTileObjects, SubCategoryTileObjectAdd);
                break;
            // With an owner that is no DemandItem the cast gives null, and HandleOffer reports
            // only the offer itself.
            case OfferExecutedNotification executed:
                HandleOffer(executed.OfferItem, executed.ParentOwner as DemandItem);
                break;
            // The event keeps the demand's number under "id" and the reward's under "rewarded_id".
            case UserRewardedNotification { ParentItem: DemandItem demand } rewarded:
                foreach (var reward in rewarded.Rewarded.Where(reward => demandRewardedDefintion.Contains(reward.Definition.Id)))
                    LogEvent(Level, WithReward(Id(demand), reward), MainCategoryDemand, SubCategoryDemandRewarded);
                break;
            // Uses the level from the notification for both the name and user_level. Level 7 is
            // padded to "007" and gives "User_LevelReached_007", the form that attributionKeys
            // holds.
            case UserLeveledUpNotification { Level: var level }:
                LogEvent(level, MainCategoryUser, SubCategoryUserLevelReached, level.ToString("000", CultureInfo.InvariantCulture));
                break;
            case SocialPublishedNotification { Result: SocialResult.Success }:
                LogEvent(Level, With([], "platform", "Facebook"), MainCategorySocial, SubCategorySocialPublished);
                break;
            case DemandExecutedIncreasedNotification { DemandItem: var demand }:
                LogEvent(Level, With(Id(demand), "count", Text(demand.DemandExecutedCount)), MainCategoryDemand,
                    SubCategoryDemandExecuted);
                break;
            // Only tells that some widget entry changed; CompareWidgets finds out which.
            case UserUpdateManagerEntryNotification update when update.AffectedItemTypes.Contains(typeof(WidgetItem)):
                CompareWidgets();
                break;
            case ViewStartedNotification:
                StartSession();
                break;
            case RemoteSupportRequestedNotification { Result: RemoteResult.OK }:
                SendDevice();
                break;
        }
    }

    /// <summary>
    /// Sends eight parameters at most: three for the reward, id, logins, two for the highest
    /// reward, and user_level. That stays within the ten that Flurry is given.
    /// </summary>
    public void LogFortuneWheelReward(DemandItem wheel, RewardDefinition.RewardStruct reward) =>
        LogFortuneWheel(wheel, SubCategoryFortuneWheelExecuted, WithReward([], reward));

    /// <summary>
    /// Both ends are included: Ids(10472, 10478) gives seven numbers.
    /// </summary>
    private static IEnumerable<uint> Ids(int first, int last) => Enumerable.Range(first, last - first + 1).Select(id => (uint)id);

    /// <summary>
    /// The invariant culture keeps the numbers in a form that Parse in the sending part reads back.
    /// </summary>
    private static string Text(long number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// The number of the definition, which is the same for all items of that kind, not the item's
    /// own Id.
    /// </summary>
    private static OrderedDictionary<string, string> Id(RootItem item) => new() { ["id"] = Text(item.DefinitionId) };

    private static OrderedDictionary<string, string> AssetAndId(RootDefinition definition) =>
        new() { ["asset"] = definition.Asset, ["id"] = Text(definition.Id) };

    private static OrderedDictionary<string, string> NameAndId(RootDefinition definition) =>
        new() { ["name"] = definition.LocalizationTag, ["id"] = Text(definition.Id) };

    /// <summary>
    /// Copies the parameters instead of changing them; a key that is already there gets the new
    /// value.
    /// </summary>
    private static OrderedDictionary<string, string> With(OrderedDictionary<string, string> parameters, string key, string value) =>
        new(parameters) { [key] = value };

    /// <summary>
    /// Also a copy. An "asset" that is already there would be replaced by the reward's, while "id"
    /// is left alone.
    /// </summary>
    private static OrderedDictionary<string, string> WithReward(
        OrderedDictionary<string, string> parameters, RewardDefinition.RewardStruct reward) => new(parameters)
        {
            ["asset"] = reward.Definition.Asset,
            ["rewarded_id"] = Text(reward.Definition.Id),
            ["rewarded_count"] = Text(reward.TotalAmount),
        };

    private void HandleQuest(QuestItem quest, QuestViewState previous)
    {
        uint id = quest.DefinitionId;
        // Completion is judged by the new state alone, whereas a start also depends on the
        // previous one.
        bool isCompleted = quest.ViewState == QuestViewState.Completed;
        // A quest that was running before the game began comes from Undefined.
        bool isStarted = quest.ViewState == QuestViewState.Running && previous != QuestViewState.Undefined;
        if (trackingQuests.Contains(id) && (isCompleted || isStarted))
        {
            string subCategory = isCompleted ? SubCategoryQuestFinished : SubCategoryQuestStarted;
            LogEvent(Level, NameAndId(quest.Definition), MainCategoryQuest, subCategory);
        }

        // The tutorial events are sent in addition to the quest's own event, if it is tracked.
        if (isCompleted && id == QuestIdQuestbook02)
            LogEvent(Level, MainCategoryUser, SubCategoryUserTutorial01Finished);
        if (isCompleted && id == QuestIdMarketPlace01)
            LogEvent(Level, MainCategoryUser, SubCategoryUserTutorial02Finished);
    }

    /// <summary>
    /// One offer can cause up to three events: a tracked offer that boosts the wheel gives Offer
    /// Executed, FortuneWheel Boosted and FortuneWheel Executed.
    /// </summary>
    private void HandleOffer(OfferItem offer, DemandItem? demand)
    {
        if (trackingOffers.Contains(offer.DefinitionId))
        {
            LogEvent(Level, With(NameAndId(offer.Definition), "count", Text(offer.OfferCount)), MainCategoryOffer,
                SubCategoryOfferExecuted);
        }

        if (demand is { DefinitionId: KnownIds.FortuneWheel })
        {
            // A boost counts as a turn of the wheel too, so Boosted is followed by Executed; a
            // plain OfferProduce gives Executed alone.
            if (offer.Definition.Family == Family.OfferBoostProduce)
                LogFortuneWheel(demand, SubCategoryFortuneWheelBoosted, []);
            if (offer.Definition.Family is Family.OfferBoostProduce or Family.OfferProduce)
                LogFortuneWheel(demand, SubCategoryFortuneWheelExecuted, []);
        }
        else if (demand is not null && offer.Definition.Family == Family.OfferBoostConstruct)
        {
            LogEvent(Level, Id(demand), MainCategoryDemand, SubCategoryDemandBoosted);
        }
    }

    /// <summary>
    /// Writes into the given dictionary, so each caller passes a new one. An "id" in it would be
    /// replaced by the wheel's.
    /// </summary>
    private void LogFortuneWheel(DemandItem wheel, string subCategory, OrderedDictionary<string, string> parameters)
    {
        var world = Facade.ItemManager;
        parameters["id"] = Text(wheel.DefinitionId);
        parameters["logins"] = Text(world.Resources.GetStock(KnownIds.LoginMeter));
        // Matched by the wheel's own Id, not by its definition. Without such a reward both
        // "highest" parameters are left out.
        if (world.Rewards.FirstOrDefault(reward => reward.RewardSourceItemId == wheel.Id) is { Definition: var highest })
        {
            parameters["highest_asset"] = highest.GainDefinition?.Asset ?? "";
            parameters["highest_id"] = Text(highest.Id);
        }

        LogEvent(Level, parameters, MainCategoryFortuneWheel, subCategory);
    }

    /// <summary>
    /// With A and B known and B and C present, A is reported as removed and C as added, and
    /// listWidgets then holds B and C.
    /// </summary>
    private void CompareWidgets()
    {
        var widgets = Facade.ItemManager.Widgets.GetSnapshot();
        // FindAll returns a new list, so removing from listWidgets inside the loop does not
        // disturb it.
        foreach (var widget in listWidgets.FindAll(known => !widgets.Contains(known)))
        {
            LogEvent(Level, AssetAndId(widget.Definition), MainCategoryWidget, SubCategoryWidgetRemoved);
            listWidgets.Remove(widget);
        }

        // The filter runs as the loop advances and sees what was just added, so a widget that
        // occurs twice in the snapshot is reported once.
        foreach (var widget in widgets.Where(found => !listWidgets.Contains(found)))
        {
            LogEvent(Level, AssetAndId(widget.Definition), MainCategoryWidget, SubCategoryWidgetAdded);
            listWidgets.Add(widget);
        }
    }
}
