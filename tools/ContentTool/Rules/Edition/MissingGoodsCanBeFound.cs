using Vorn.Model;

namespace ContentTool;

/// <summary>Every resource that can be missing has a source: in a tab of the shop, or home-made.</summary>
internal sealed class MissingGoodsCanBeFound : EditionRule
{
    public override IEnumerable<string> Faults(Content content)
    {
        var sold = content.Definitions.Offers.GetEntriesByFamily(Family.OfferShop).Where(offer => offer.OfferCategoryDefinitions.Length > 0)
            .Select(offer => offer.OfferedDefinition).ToHashSet();
        var lent = content.Definitions.Roots.Entries.SelectMany(it => it.Loans).Select(loan => loan.GainDefinition).ToHashSet();
        var made = content.Definitions.HarvestBuildings.Entries.SelectMany(it => it.ProduceRewards)
            .Select(reward => reward.GainDefinition).ToHashSet();
        // The coin for the well comes by itself, one a day.
        return content.Definitions.Charges.Entries.Select(charge => charge.FeeDefinition).OfType<ResourceDefinition>().Distinct()
            .Where(it => !sold.Contains(it) && !lent.Contains(it) && !made.Contains(it) && it.Id != KnownIds.FortuneWheelCoin)
            .Select(it => content.Fault(it, "is asked for, but neither sold nor home-made"));
    }
}
