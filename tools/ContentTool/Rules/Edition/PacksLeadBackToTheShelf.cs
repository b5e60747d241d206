using Tormelin;
using Vorn.Model;

namespace ContentTool;

/// <summary>The shop knows by their numbers after which packs of goods it thanks and stays open.</summary>
internal sealed class PacksLeadBackToTheShelf : EditionRule
{
    public override IEnumerable<string> Faults(Content content)
    {
        var free = new Queue<uint>(DefaultUIShopMarketBehaviour.ThankedOffers.Where(content.IsFree));
        foreach (var offer in content.Definitions.Offers.GetEntriesByFamily(Family.OfferShop).Where(ClosesTheShop))
        {
            yield return content.Fault(offer, free.TryDequeue(out uint number)
                ? $"closes the shop without thanks; in ids.txt its number {offer.Id} has to become {number}"
                : $"closes the shop without thanks, and no number of {nameof(DefaultUIShopMarketBehaviour.ThankedOffers)} is free");
        }
    }

    // Whoever buys a repair kit wants to go and repair. The shop thanks for all that Gundo brings.
    private static bool ClosesTheShop(OfferDefinition offer) =>
        offer.OfferedDefinition is ResourceDefinition { Id: not KnownIds.RepairKit }
        && offer.OfferOwnerDefinitions.Any(owner => owner.Family == Family.InherenceShop)
        && offer.OfferOwnerDefinitions.All(owner => owner.Id != KnownIds.Gundo)
        && !DefaultUIShopMarketBehaviour.ThankedOffers.Contains(offer.Id);
}
