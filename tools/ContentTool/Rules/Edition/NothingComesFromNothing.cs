using Tormelin;
using Vorn.Controller;
using Vorn.Model;

namespace ContentTool;

/// <summary>
/// No chain of the shop's and the stalls' offers ends with more coins or gems than it began with. The offers of all festive days
/// count together, since what is bought on one day keeps until the next. No spin of the well is sure to pay for itself, and the
/// last, which can be bought without end, does not on average.
/// </summary>
internal sealed class NothingComesFromNothing : EditionRule
{
    private const int LongestChain = 12;

    public override IEnumerable<string> Faults(Content content)
    {
        var trades = Trades(content.Definitions).ToList();
        return [.. ChainFaults(content, trades), .. WellFaults(content, trades)];
    }

    private static IEnumerable<string> ChainFaults(Content content, List<Trade> trades)
    {
        foreach (uint currency in new[] { KnownIds.SoftCurrency, KnownIds.HardCurrency })
        {
            // What one piece of each thing costs at least in this currency, and the way to it.
            var cheapest = new Dictionary<uint, (double Price, string Way)> { [currency] = (1, "") };
            for (int round = 0; round < LongestChain && cheapest[currency].Price >= 1; round++)
            {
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
    }

    private static IEnumerable<string> WellFaults(Content content, List<Trade> trades)
    {
        foreach (var well in content.Definitions.Demands.GetEntriesByFamily(Family.DemandCustom))
        {
            var wheel = content.Definitions.Rewards.Entries.First(reward => reward.Name == $"{well.Name} prizes");
            foreach (var spin in well.GetOwningOffersByFamily(Family.OfferBoostProduce))
            {
                var price = spin.OfferChargeDefinitions[0];
                var worth = Worth(price.FeeDefinitionId, trades);
                var prizes = wheel.SubRewards.Keys.Select(WorthOf).OrderDescending().ToList();
                double gift = spin.OfferExecutedRewards.Where(day => MostSpins(day) != 0).Select(WorthOf).DefaultIfEmpty().Max();
                bool isEndless = MostSpins(spin) == long.MaxValue;
                if (gift + (isEndless ? prizes.Take((int)wheel.GainAmount).Average() : prizes[^1]) >= price.FeeAmount)
                    yield return content.Fault(spin, $"brings more {price.FeeDefinition!.Name} than it costs, or as many");

                double WorthOf(RewardDefinition reward) => reward.GainAmount * worth.GetValueOrDefault(reward.GainDefinitionId);

                // After how many bought spins it is still to be had.
                long MostSpins(RootDefinition thing) => thing.Requirements
                    .FirstOrDefault(needed => needed.ObserveDefinitions.Contains(spin.OfferedDefinition!))?.ObserveMaximumAmount
                    ?? long.MaxValue;
            }
        }
    }

    /// <summary>The most of the currency that one piece of each thing can be changed into.</summary>
    private static Dictionary<uint, double> Worth(uint currency, List<Trade> trades)
    {
        var worth = new Dictionary<uint, double> { [currency] = 1 };
        for (int round = 0; round < LongestChain; round++)
        {
            foreach (var (_, fees, gain, amount) in trades)
            {
                if (fees is [var (paid, price)] && paid != currency)
                    worth[paid] = Math.Max(worth.GetValueOrDefault(paid), amount * worth.GetValueOrDefault(gain) / price);
            }
        }

        return worth;
    }

    /// <summary>What can be bought again and again; stalls at every step of their growth, since rounding changes their prices.</summary>
    private static IEnumerable<Trade> Trades(DefinitionManager definitions) =>
        from step in definitions.Offers.GetEntriesByFamily(Family.OfferShop)
            .Where(offer => offer.OfferOwnerDefinitions.Any(owner => owner.Family == Family.InherenceShop))
            .Select(offer => new MarketPlaceOfferScore(offer, 1, 1, 0))
            .Concat(MarketPlaceStalls.GetOffers(definitions).SelectMany(offer => MarketPlaceStalls.GetSteps(offer, offer.Limit)))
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
