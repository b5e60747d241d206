namespace Vorn.Model;

/// <summary>One step of a quest: a requirement with rewards and hints.</summary>
public sealed class TaskDefinition : RequirementDefinition
{
    /// <summary>Offers that help, to be pointed out to the player.</summary>
    [Property("P111"), RefersTo(typeof(OfferDefinition))] public uint[] HighlightOffersIds = [];
    [Property("P116"), RefersTo(typeof(RewardDefinition))] public uint[] FinishRewardsIds = [];

    /// <summary>Only what happens from the quest's start on counts.</summary>
    [Property("P161")] public bool IsFutureCheck;

    /// <summary>Where the task's screen leads.</summary>
    [Property("P172"), RefersTo(typeof(CategoryDefinition))] public uint LinkedCategoryDefinitionId;
    [Property("P173"), RefersTo(typeof(InherenceDefinition))] public uint LinkedShopDefinitionId;

    public ImmutableArray<OfferDefinition> HighlightOffers => Resolve(ref field, HighlightOffersIds);

    public ImmutableArray<RewardDefinition> FinishRewards => Resolve(ref field, FinishRewardsIds);

    public CategoryDefinition? LinkedCategoryDefinition =>
        field ??= Find<CategoryDefinition>(LinkedCategoryDefinitionId);

    public InherenceDefinition? LinkedShopDefinition => field ??= Find<InherenceDefinition>(LinkedShopDefinitionId);

    public bool IsCompleted(ItemManager itemManager, long questStartTime) => IsFulfilled(itemManager, questStartTime);

    private protected override long GetStartTime(long questStartTime) => IsFutureCheck ? questStartTime : long.MinValue;
}
