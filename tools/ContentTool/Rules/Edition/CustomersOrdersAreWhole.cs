/*
 * Looks first at the market place offers, then at the customers who thank for them. An offer owned
 * by a demand is an order and has to meet two more conditions, on its currency and on its pay; the
 * rest holds for stalls and orders alike.
 */
using Vorn.Model;

namespace ContentTool;

/// <summary>Lines of an order grow with the player's level by a formula that needs all of this.</summary>
internal sealed class CustomersOrdersAreWhole : EditionRule
{
    public override IEnumerable<string> Faults(Content content)
    {
        foreach (var offer in content.Definitions.Offers.GetEntriesByFamily(Family.OfferMarketPlace))
        {
            bool isOrder = offer.OfferOwnerDefinitions.Any(owner => owner is DemandDefinition);
            if (isOrder && offer.OfferedDefinitionId != KnownIds.SoftCurrency)
                yield return content.Fault(offer, "has to pay coins");
            // A missing level requirement and one below 1 are the same fault. Only when a level is
            // found is it compared with the limit, which may equal it.
            if (offer.Requirements.FirstOrDefault(needs => needs.Family == Family.RequirementProgression)
                is not { ObserveMinimumAmount: >= 1 } level)
            {
                yield return content.Fault(offer, "has no first level");
            }
            else if (offer.Limit < level.ObserveMinimumAmount)
            {
                yield return content.Fault(offer, "ends before it begins");
            }

            if (offer.OfferChargeDefinitions.IsEmpty)
                yield return content.Fault(offer, "asks for nothing");
            // With a limit of 50 an order has to pay more than 5: 5 is a fault, 6 passes.
            if (isOrder && offer.OfferedAmount <= 0.1 * offer.Limit)
                yield return content.Fault(offer, "pays too little to grow");
            if (offer.LocalizationTag.Length == 0)
                yield return content.Fault(offer, "comes from nobody");
        }
        foreach (var demand in content.Definitions.Demands.Entries.Where(demand => demand.Family != Family.DemandCustom))
        {
            // Scores 0, 10, 20, 30, 40 pass; 0, 10, 10, 20, 30 fail for the double. Min comes
            // last, so it never meets an empty list.
            if (demand.DemandExecuteRewards.Values.Distinct().Count() != demand.DemandExecuteRewards.Count
                || demand.DemandExecuteRewards.Count < 5 || demand.DemandExecuteRewards.Values.Min() != 0)
            {
                yield return content.Fault(demand, "needs five thanks or more, each from another score, the lowest from 0");
            }
        }
    }
}
