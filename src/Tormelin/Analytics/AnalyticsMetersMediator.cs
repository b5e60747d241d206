/*
 * Keeps one running count per meter name in dataQueue until the game loses focus or shuts down.
 * HandleNotification recognises boosts and purchases, with GetMeter choosing the name for an
 * offer, and LogMeter adds to the count. Flush sends the meters and removes them one by one. Both
 * lock dataQueue, so counting and sending cannot overlap on different threads.
 */
using Common.Logging;

namespace Tormelin;

/// <summary>Counts what the player spends his gems on, and sends the counts when the game is minimised or ends.</summary>
public sealed class AnalyticsMetersMediator : ScenicMediator<AnalyticsMetersMediator>
{
    /// <summary>
    /// These texts are the keys of dataQueue and are also sent as MeterName, so renaming one
    /// changes what the back end receives.
    /// </summary>
    private const string HCBoostSubLevelCraftingProduction = "HCBoostSubLevelCraftingProduction",
        HCBoostMarketOffers = "HCBoostMarketOffers",
        HCBoostProduction = "HCBoostProduction",
        HCBoostConstruction = "HCBoostConstruction",
        HCBoughtExchangeOffers = "HCBoughtExchangeOffers",
        HCBoughtPearlsOffers = "HCBoughtPearlsOffers",
        HCBoughtFakeDeeds = "HCBoughtFakeDeeds",
        SCBoughtRealDeeds = "SCBoughtRealDeeds",
        HCBoughtPremiumBuildings = "HCBoughtPremiumBuildings";

    /// <summary>What was counted since the last flush.</summary>
    private readonly OrderedDictionary<string, AnalyticsMeterData> dataQueue = [];

    public override void OnRegister() => View.RegisterObserver(
        this, [BehaviourFiredEventNotification.ID, OfferExecutedNotification.ID, ScenicFocusLostOrShuttingDownNotification.ID]);

    public override void HandleNotification(IViewNotification notification)
    {
        // Without the command nothing could take the meters, so nothing is counted either and the
        // queue does not fill up.
        if (!Controller.HasCommand(RemoteEnqueueRequestNotification.ID))
            return;

        switch (notification)
        {
            case BehaviourFiredEventNotification { BehaviourTreeEvent: BoostEvent, BehaviourActor: HarvestBuildingItem building }
                when IsCraftingForSubLevel(building):
                LogMeter(HCBoostSubLevelCraftingProduction, 1);
                break;
            // Only an Index of 0 is counted, and an offer for which GetMeter returns null is
            // passed over. The meter rises by one per notification, whatever the amount bought.
            case OfferExecutedNotification { Index: 0, OfferItem.Definition: { } offer } executed
                when GetMeter(offer, executed.BookedItem) is { } meter:
                LogMeter(meter, 1);
                break;
            case ScenicFocusLostOrShuttingDownNotification:
                Flush();
                break;
        }
    }

    /// <summary>Hands each meter to the back end's queue, once: one that fails is kept, with those after it.</summary>
    public void Flush()
    {
        lock (dataQueue)
        {
#pragma warning disable CA1031 // counting must not end the game
            try
            {
                // RemoveAt runs only after the command has returned. If the second of three meters
                // throws, the first is gone and the other two wait for the next flush.
                for (; dataQueue.Count > 0; dataQueue.RemoveAt(0))
                    Controller.ExecuteCommand(new RemoteEnqueueRequestNotification { RequestData = dataQueue.GetAt(0).Value });
            }
            catch (Exception failure)
            {
                Log.Error("Analytics", "Sending Custom meter failed: {0}", failure);
            }
#pragma warning restore CA1031
        }
    }

    /// <summary>
    /// True for a crafting building that was upgraded from another and is producing by a definition
    /// other than its own current one.
    /// </summary>
    private static bool IsCraftingForSubLevel(HarvestBuildingItem building) =>
        building is { Definition.Family: Family.HarvestBuildingCrafting, UpgradeFromItems.Count: > 0 }
        && building.CurrentProducerDefinition != building.Definition;

    /// <summary>
    /// The first matching arm wins, so the order matters. After the arm for families other than
    /// OfferShop only shop offers remain, and booked currencies are settled before the kind of the
    /// offered definition is looked at. An artifact among the deeds gives HCBoughtFakeDeeds if it
    /// costs gems and SCBoughtRealDeeds if not; a tile object that costs no gems gives null and is
    /// not counted.
    /// </summary>
    private static string? GetMeter(OfferDefinition offer, RootItem? booked) => offer switch
    {
        { Id: KnownIds.MarketStallBoost } => HCBoostMarketOffers,
        { Family: Family.OfferBoostConstruct } => HCBoostConstruction,
        { Family: Family.OfferBoostProduce } => HCBoostProduction,
        { Family: not Family.OfferShop } => null,
        _ when booked?.Definition?.Family == Family.ResourceCurrencies =>
            offer.OfferedDefinitionId == KnownIds.Pearls ? HCBoughtPearlsOffers : HCBoughtExchangeOffers,
        { OfferedDefinition: ArtifactDefinition } when offer.OfferCategoryDefinitionsIds.Contains(KnownIds.Deeds) =>
            CostsGems(offer) ? HCBoughtFakeDeeds : SCBoughtRealDeeds,
        { OfferedDefinition: TileObjectDefinition } when CostsGems(offer) => HCBoughtPremiumBuildings,
        _ => null,
    };

    /// <summary>
    /// One charge in gems among several is enough; an offer without charges gives false.
    /// </summary>
    private static bool CostsGems(OfferDefinition offer) =>
        offer.OfferChargeDefinitions.Any(charge => charge.FeeDefinitionId == KnownIds.HardCurrency);

    private void LogMeter(string meterName, long add)
    {
        lock (dataQueue)
        {
            // Leaves a meter that is already waiting as it is, so repeated calls add up in one
            // record. After a flush the next call begins a new one.
            dataQueue.TryAdd(meterName, new() { MeterName = meterName });
            dataQueue[meterName].Amount += add;
        }
    }
}
