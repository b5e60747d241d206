using Tormelin;
using Vorn.Model;

namespace ContentTool;

/// <summary>The shop knows by their numbers after which packs of goods it thanks and stays open.</summary>
internal sealed class PacksLeadBackToTheShelf : EditionRule
{
    /// <summary>Whoever buys one wants to go and repair.</summary>
    private const uint RepairKit = 9274;

    /// <summary>The shop thanks for all that he brings.</summary>
    private const uint Ambassador = 9181;

    public override IEnumerable<string> Faults(Content content)
    {
        var free = new Queue<uint>(DefaultUIShopMarketBehaviour.ThankedOffers.Where(content.IsFree));
        foreach (var offer in content.Definitions.Offers.GetEntriesByFamily(Family.OfferShop).Where(ClosesTheShop))
            yield return content.Fault(offer, free.TryDequeue(out uint number)
                ? $"closes the shop without thanks; in ids.txt its number {offer.Id} has to become {number}"
                : $"closes the shop without thanks, and no number of {nameof(DefaultUIShopMarketBehaviour.ThankedOffers)} is free");
    }

    private static bool ClosesTheShop(OfferDefinition offer) =>
        offer.OfferedDefinition is ResourceDefinition { Id: not RepairKit }
        && offer.OfferOwnerDefinitions.Any(owner => owner.Family == Family.InherenceShop)
        && offer.OfferOwnerDefinitions.All(owner => owner.Id != Ambassador)
        && !DefaultUIShopMarketBehaviour.ThankedOffers.Contains(offer.Id);
}
