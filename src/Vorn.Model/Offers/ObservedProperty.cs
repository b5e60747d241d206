/*
 * Turns a Property into a function that reads one number from an item, so that totals can be
 * formed over items of mixed classes. A static table holds the supported properties, nearly all
 * built by Sum, for amounts and counters, or by Stamp, which turns a time into 1 or 0. Callers get
 * an entry from Find and pass Read each item with a start time. A null result means that the item
 * lacks the member, which is different from having it at 0.
 */
namespace Vorn.Model;

/// <summary>A member of items that requirements can add up, or whose time stamps they can count.</summary>
public sealed class ObservedProperty
{
    /// <summary>
    /// The table is filled once and not changed afterwards. The compiler checks that a member
    /// belongs to the item class, but not that it matches its key, and a key entered twice would
    /// silently keep the later entry. QuestQuestIsRunning is built directly because it reads a
    /// state: it ignores the start time and gives 0, not null, for items that are no quests.
    /// </summary>
    private static readonly Dictionary<Property, ObservedProperty> all = new()
    {
        [Property.TileObjectConstructStartRewarded] = Stamp<TileObjectItem>(item => item.ConstructStartRewarded),
        [Property.TileObjectDestructStartRewarded] = Stamp<TileObjectItem>(item => item.DestructStartRewarded),
        [Property.HarvestBuildingRepairStartRewarded] = Stamp<HarvestBuildingItem>(item => item.RepairStartRewarded),
        [Property.TileObjectConstructTimeFinished] = Stamp<TileObjectItem>(item => item.ConstructTimeFinished),
        [Property.HarvestBuildingRepairTimeFinished] = Stamp<HarvestBuildingItem>(item => item.RepairTimeFinished),
        [Property.HarvestBuildingProduceRewarded] = Stamp<HarvestBuildingItem>(item => item.ProduceRewarded),
        [Property.ResourceStockPeakAmount] = Sum<ResourceItem>(item => item.StockPeakAmount),
        [Property.HarvestBuildingProduceRewardedCount] = Sum<HarvestBuildingItem>(item => item.ProduceRewardedCount),
        [Property.TileObjectRepairTimeFinishedCount] = Sum<TileObjectItem>(item => item.RepairTimeFinishedCount),
        [Property.TileObjectPlacedOnPlayfieldCount] = Sum<TileObjectItem>(item => item.PlacedOnPlayfieldCount),
        [Property.QuestQuestTimeFinished] = Stamp<QuestItem>(item => item.QuestTimeFinished),
        [Property.QuestQuestFinishedCount] = Sum<QuestItem>(item => item.QuestFinishedCount),
        [Property.QuestQuestTimeStart] = Stamp<QuestItem>(item => item.QuestTimeStart),
        [Property.TileObjectDestructTimeFinished] = Stamp<TileObjectItem>(item => item.DestructTimeFinished),
        [Property.HarvestBuildingProducePartialRewardedCount] =
            Sum<HarvestBuildingItem>(item => item.ProducePartialRewardedCount),
        [Property.HarvestBuildingProduceBoostedCount] = Sum<HarvestBuildingItem>(item => item.ProduceBoostedCount),
        [Property.TileObjectConstructBoostedCount] = Sum<TileObjectItem>(item => item.ConstructBoostedCount),
        [Property.TileObjectDestructBoostedCount] = Sum<TileObjectItem>(item => item.DestructBoostedCount),
        [Property.HarvestBuildingRepairBoostedCount] = Sum<HarvestBuildingItem>(item => item.RepairBoostedCount),
        [Property.PlayfieldZoneUnlockRewarded] = Stamp<PlayfieldZoneItem>(item => item.UnlockRewarded),
        [Property.HarvestBuildingProduceBoosted] = Stamp<HarvestBuildingItem>(item => item.ProduceBoosted),
        [Property.HarvestBuildingProduceRewardedSinceRepairCount] =
            Sum<HarvestBuildingItem>(item => item.ProduceRewardedSinceRepairCount),
        [Property.TileObjectConstructInitialTimeFinished] =
            Stamp<TileObjectItem>(item => item.ConstructInitialTimeFinished),
        [Property.TileObjectConstructVanillaTimeFinished] =
            Stamp<TileObjectItem>(item => item.ConstructVanillaTimeFinished),
        [Property.ResourceStockTotalIncreasedAmount] = Sum<ResourceItem>(item => item.StockTotalIncreasedAmount),
        [Property.ResourceStockTotalDecreasedAmount] = Sum<ResourceItem>(item => item.StockTotalDecreasedAmount),
        [Property.QuestQuestIsRunning] = new((item, _) => item is QuestItem quest && quest.IsRunning() ? 1 : 0),
        [Property.QuestQuestFirstStartRewarded] = Stamp<QuestItem>(item => item.QuestFirstStartRewarded),
        [Property.DemandDemandExecutedCount] = Sum<DemandItem>(item => item.DemandExecutedCount),
    };

    /// <summary>
    /// Private, so the table holds the only instances. Entries that leave out isSum are not treated
    /// as sums.
    /// </summary>
    private ObservedProperty(Func<RootItem, long, long?> read, bool isSum = false) => (Read, IsSum) = (read, isSum);

    /// <summary>What an item adds to the total, given the start time; none for items without the member.</summary>
    public Func<RootItem, long, long?> Read { get; }

    /// <summary>Whether only the total over all items matters, and not how many there are.</summary>
    public bool IsSum { get; }

    /// <summary>
    /// Gives null for a property outside the table, such as RootArchived, so callers must handle
    /// that case.
    /// </summary>
    public static ObservedProperty? Find(Property property) => all.GetValueOrDefault(property);

    /// <summary>
    /// The start time is ignored: a StockPeakAmount of 250 gives 250 whatever the start. Items of
    /// classes derived from T are read as well.
    /// </summary>
    private static ObservedProperty Sum<T>(Func<T, long> read)
        where T : RootItem => new((item, _) => item is T owner ? read(owner) : null, isSum: true);

    /// <summary>
    /// A stamp counts as 1 from the start time on, inclusive: with a start of 1000, a stamp of 1000
    /// gives 1 and 999 gives 0. A stamp of 0 means not set and is tested separately, since with a
    /// start of 0 it would otherwise count. There is no upper bound, so a stamp that lies in the
    /// future counts too.
    /// </summary>
    private static ObservedProperty Stamp<T>(Func<T, long> read)
        where T : RootItem => new((item, startTime) =>
            item is not T owner ? null : read(owner) is var stamp && stamp != 0 && stamp >= startTime ? 1 : 0);
}
