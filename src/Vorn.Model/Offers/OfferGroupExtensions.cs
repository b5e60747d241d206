namespace Vorn.Model;

/// <summary>Questions to the groups of offers and charges.</summary>
public static class OfferGroupExtensions
{
    /// <summary>The first offer that sells or boosts the definition.</summary>
    public static OfferDefinition? GetFirstByOffered(
        this DefinitionGroup<OfferDefinition> offers,
        RootDefinition rootDefinition,
        Func<OfferDefinition, bool>? predicate = null) =>
        offers.Entries.FirstOrDefault(offer =>
            offer.OfferedDefinitionId == rootDefinition.Id && predicate?.Invoke(offer) != false);

    /// <summary>The deposits held for an item.</summary>
    public static IEnumerable<ChargeItem> GetBailments(this ItemGroup<ChargeItem> charges, RootItem rootItem) =>
        charges.GetSnapshot().Where(charge => charge.ChargeSourceItemId == rootItem.Id && charge.IsBailment != false);

    public static IEnumerable<ChargeItem> GetTrustAccountAssets(
        this ItemGroup<ChargeItem> charges, RootItem rootItem) =>
        charges.GetSnapshot().Where(charge => charge.ChargeSourceItemId == rootItem.Id && charge.IsBailment == false);

    /// <summary>The rewards that the player may see.</summary>
    public static IEnumerable<RewardDefinition> GetPublic(
        this IEnumerable<RewardDefinition> rewards, ItemManager itemManager) =>
        rewards.Where(reward => !reward.IsInternal && reward.FulfilsAllRequirements(itemManager));
}
