namespace Tormelin;

/// <summary>What the shop asks about an offer.</summary>
public static class ShopOfferExtensions
{
    /// <summary>The level that the offer or its thing asks for; 0 without one.</summary>
    public static long GetRequiredLevel(this OfferDefinition offer) => offer.Requirements
        .Concat(offer.OfferedDefinition?.Requirements ?? [])
        .Where(requirement => requirement.ObserveDefinitionsIds.Contains(KnownIds.PlayerLevel))
        .Select(requirement => requirement.ObserveMinimumAmount).Append(0).Max();

    /// <summary>Whether the thing waits for a villager's errand.</summary>
    public static bool NeedsNpcQuest(this OfferDefinition offer) => offer.GetObserved().Any(observed => observed.Family == Family.QuestNpc);

    /// <summary>All that the requirements of the offered thing look at.</summary>
    public static IEnumerable<RootDefinition> GetObserved(this OfferDefinition offer) =>
        (offer.OfferedDefinition?.Requirements ?? []).SelectMany(requirement => requirement.ObserveDefinitions);
}
