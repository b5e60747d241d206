/*
 * Gives typed access to the item groups that the manager's constructor creates, so that the rules
 * need no lookup or cast of their own. Each property asks Group for its group on the first read
 * and keeps the answer in its backing field. ResetGroups resets the groups in place and does not
 * exchange them, so a kept reference still serves after another world is loaded.
 */
namespace Vorn.Model;

public sealed partial class ItemManager
{
    public ItemGroup<RootItem> Roots => field ??= Group<RootItem>();

    /// <summary>
    /// Typed as the special group because GetDefinitionTotalStockAmount reads the stock through it;
    /// the extra cast throws if the group made for ResourceItem is of another class.
    /// </summary>
    public ResourceItemGroup Resources => field ??= (ResourceItemGroup)Group<ResourceItem>();

    public ItemGroup<IdleBuildingItem> IdleBuildings => field ??= Group<IdleBuildingItem>();

    public ItemGroup<RepositoryItem> Repositories => field ??= Group<RepositoryItem>();

    /// <summary>
    /// GetNextId searches this group and Charges for records that still name a free id, so the
    /// first read can happen while entryLock is held.
    /// </summary>
    public ItemGroup<RewardItem> Rewards => field ??= Group<RewardItem>();

    public ItemGroup<ChargeItem> Charges => field ??= Group<ChargeItem>();

    public ItemGroup<BoosterItem> Boosters => field ??= Group<BoosterItem>();

    public ItemGroup<StreetItem> Streets => field ??= Group<StreetItem>();

    public ItemGroup<OfferItem> Offers => field ??= Group<OfferItem>();

    public ItemGroup<TileObjectItem> TileObjects => field ??= Group<TileObjectItem>();

    public ItemGroup<PlayfieldItem> Playfields => field ??= Group<PlayfieldItem>();

    public ItemGroup<UserItem> Users => field ??= Group<UserItem>();

    public ItemGroup<PlayfieldZoneItem> PlayfieldZones => field ??= Group<PlayfieldZoneItem>();

    public ItemGroup<TestItem> Tests => field ??= Group<TestItem>();

    public ItemGroup<TransactionHistoryItem> TransactionHistories => field ??= Group<TransactionHistoryItem>();

    public ItemGroup<QuestItem> Quests => field ??= Group<QuestItem>();

    public ItemGroup<ArtifactItem> Artifacts => field ??= Group<ArtifactItem>();

    public ItemGroup<CharacterItem> Characters => field ??= Group<CharacterItem>();

    public ItemGroup<HarvestBuildingItem> HarvestBuildings => field ??= Group<HarvestBuildingItem>();

    public ItemGroup<CampaignItem> Campaigns => field ??= Group<CampaignItem>();

    public ItemGroup<CampaignFloatingItem> CampaignsFloating => field ??= Group<CampaignFloatingItem>();

    public ItemGroup<ProbabilityItem> Probabilities => field ??= Group<ProbabilityItem>();

    public ItemGroup<DemandItem> Demands => field ??= Group<DemandItem>();

    public ItemGroup<DemandOfferItem> DemandOffers => field ??= Group<DemandOfferItem>();

    public ItemGroup<WidgetItem> Widgets => field ??= Group<WidgetItem>();

    public ItemGroup<TimerItem> Timers => field ??= Group<TimerItem>();

    /// <summary>
    /// Goes by the GroupId of the item's class. The cast throws when the group found holds another
    /// item type; a null result is not kept by ??=, so the next read looks again.
    /// </summary>
    private ItemGroup<T> Group<T>()
        where T : RootItem => (ItemGroup<T>)GetGroup(EntityClass.Of(typeof(T)).GroupId)!;
}
