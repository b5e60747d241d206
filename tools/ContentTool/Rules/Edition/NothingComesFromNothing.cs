using Tormelin;
using Vorn.Model;

namespace ContentTool;

/// <summary>
/// No chain of the shop's and the stalls' offers ends with more coins or gems than it began with. The offers of all festive days
/// count together, since what is bought on one day keeps until the next.
/// </summary>
internal sealed class NothingComesFromNothing : EditionRule
{
    private const int LongestChain = 12;

    public override IEnumerable<string> Faults(Content content)
    {
        var trades = Trades(content.Definitions).ToList();
        foreach (uint currency in new[] { KnownIds.SoftCurrency, KnownIds.HardCurrency })
        {
            // What one piece of each thing costs at least in this currency, and the way to it.
            var cheapest = new Dictionary<uint, (double Price, string Way)> { [currency] = (1, "") };
            for (int round = 0; round < LongestChain && cheapest[currency].Price >= 1; round++)
                foreach (var (offer, fees, gain, amount) in trades.Where(trade => trade.Fees.All(fee => cheapest.ContainsKey(fee.Id))))
                {
                    double price = fees.Sum(fee => fee.Amount * cheapest[fee.Id].Price) / amount;
                    if (cheapest.TryGetValue(gain, out var known) && price >= known.Price - 1e-9)
                        continue;
                    cheapest[gain] = (price, $"{string.Concat(fees.Select(fee => cheapest[fee.Id].Way))} > {offer.Name}");
                    if (gain != currency)
                        continue;
                    yield return content.Fault(offer, $"makes {content.Definitions.Roots[gain]!.Name} from nothing{cheapest[gain].Way}");
                    break;
                }
        }
    }

    /// <summary>What can be bought again and again; stalls at every step of their growth, since rounding changes their prices.</summary>
    private static IEnumerable<Trade> Trades(DefinitionManager definitions) =>
        from step in definitions.Offers.GetEntriesByFamily(Family.OfferShop)
            .Where(offer => offer.OfferOwnerDefinitions.Any(owner => owner.Family == Family.InherenceShop))
            .Select(offer => new MarketPlaceOfferScore(offer, 1, 1, 0))
            .Concat(MarketPlaceStalls.GetOffers(definitions).SelectMany(offer => MarketPlaceOfferScore.GetSteps(offer, offer.Limit)))
        let offer = step.OfferDefinition
        where offer.OfferedDefinition is { Limit: < 1 }
        let factor = step.Share * step.Count
        let fees = offer.OfferChargeDefinitions.Select(charge => (charge.FeeDefinitionId, charge.GetFeeAmount(step.Count, step.Share)))
        from gain in offer.OfferExecutedRewards.Select(reward => (Id: reward.GainDefinitionId, Amount: reward.GetTotalAmount(factor)))
            .Append((Id: offer.OfferedDefinitionId, Amount: (long)MathF.Ceiling(factor * offer.OfferedAmount)))
        where gain.Amount > 0
        select new Trade(offer, [.. fees], gain.Id, gain.Amount);

    private sealed record Trade(OfferDefinition Offer, (uint Id, long Amount)[] Fees, uint Gain, long Amount);
}
