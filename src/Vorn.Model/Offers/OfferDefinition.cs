namespace Vorn.Model;

/// <summary>Everything the player can obtain by acting: who offers it, what it costs, what else it grants.</summary>
public sealed class OfferDefinition : RootDefinition
{
    [Property("P12"), RefersTo(typeof(RootDefinition))] public uint OfferedDefinitionId;

    /// <summary>Per unit of the offer's count, before the share.</summary>
    [Property("P13")] public uint OfferedAmount = 1;

    /// <summary>The owners of the offer: a shop, a building, a quest.</summary>
    [Property("P14"), RefersTo(typeof(RootDefinition))] public uint[] OfferOwnerDefinitionsIds = [];
    [Property("P16"), RefersTo(typeof(ChargeDefinition))] public uint[] OfferChargeDefinitionsIds = [];
    [Property("P46"), RefersTo(typeof(CategoryDefinition))] public uint[] OfferCategoryDefinitionsIds = [];
    [Property("P147"), RefersTo(typeof(RewardDefinition))] public uint[] OfferExecutedRewardsIds = [];

    /// <summary>Noted at execution and paid later.</summary>
    [Property("P225"), RefersTo(typeof(RewardDefinition))] public uint[] OfferExecutedUpfrontRewardsIds = [];

    public RootDefinition? OfferedDefinition => field ??= Find<RootDefinition>(OfferedDefinitionId);

    public ImmutableArray<RootDefinition> OfferOwnerDefinitions =>
        Resolve(ref field, OfferOwnerDefinitionsIds, distinct: true);

    public ImmutableArray<ChargeDefinition> OfferChargeDefinitions => Resolve(ref field, OfferChargeDefinitionsIds);

    public ImmutableArray<CategoryDefinition> OfferCategoryDefinitions =>
        Resolve(ref field, OfferCategoryDefinitionsIds, distinct: true);

    public ImmutableArray<RewardDefinition> OfferExecutedRewards => Resolve(ref field, OfferExecutedRewardsIds);

    public ImmutableArray<RewardDefinition> OfferExecutedUpfrontRewards =>
        Resolve(ref field, OfferExecutedUpfrontRewardsIds);
}
