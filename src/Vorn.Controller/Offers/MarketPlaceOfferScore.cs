using Common.Collection;
using Common.Utility;

namespace Vorn.Controller;

/// <summary>
/// An offer of the market or of a customer at one step of its growth. Its score, up to 100, rises with the price, the
/// player's level and the step.
/// </summary>
/// <param name="Count">How often the offer is made.</param>
/// <param name="Share">The part of the offer that is made each time.</param>
public sealed record MarketPlaceOfferScore(OfferDefinition OfferDefinition, ushort Count, float Share, double Score)
{
    /// <summary>One step for each level from the offer's first to the player's; the offer's limit is the last that counts.</summary>
    /// <param name="growth">By how much each step is larger than the one before.</param>
    public static IEnumerable<MarketPlaceOfferScore> GetSteps(OfferDefinition offer, long level, float growth)
    {
        var progression = offer.Requirements.FirstOrDefault(requirement => requirement.Family == Family.RequirementProgression);
        int start = (int)Math.Max(0, progression?.ObserveMinimumAmount ?? 0), cap = offer.Limit;
        long fee = offer.OfferChargeDefinitions.FirstOrDefault()?.FeeAmount ?? 0;
        float amount = offer.OfferedAmount;
        double score = (20 * Math.Min(1, fee / 15d)) + (45 * Math.Min(1, (level - start) / 20d))
            + (20 * Math.Min(1, Math.Max(0, level - cap) / 20d));
        for (int i = start; i <= cap && i <= level; i++)
        {
            int step = i - start;
            float share = step == 0 ? 1 : (float)(Math.Pow(growth, step) * ((i * -0.1f) + 1 + amount)) / amount / (step + 1);
            yield return new(offer, (ushort)(step + 1), share, score + (15 * Math.Min(1, step / 10d)));
        }
    }

    /// <summary>Draws a budget of scores and spends it on different offers.</summary>
    /// <param name="pool">Holds one step at least, and is shuffled.</param>
    /// <param name="count">How many are chosen, unless there are fewer offers.</param>
    /// <param name="isPreferred">The others are only taken when no preferred one is left.</param>
    /// <param name="balancing">Learns how it was drawn.</param>
    public static RandomList<MarketPlaceOfferScore> Choose(
        RandomList<MarketPlaceOfferScore> pool, int count, Func<MarketPlaceOfferScore, bool>? isPreferred = null,
        Balancing? balancing = null)
    {
        pool.Shuffle();
        double lowest = pool.Min(step => step.Score), highest = pool.Max(step => step.Score), range = highest - lowest;
        double budget = lowest + (range * ((RandomHelper.GetRandomSingle() * 0.94) + 0.03) * count);
        if (balancing != null)
        {
            (balancing.MinScore, balancing.MaxScore, balancing.TotalScore) = (lowest, highest, budget);
            balancing.Scores.AddRange(pool);
        }

        RandomList<MarketPlaceOfferScore> chosen = [];
        for (int left = count; left > 0; left--)
        {
            double wanted = budget;
            if (left > 1)
            {
                // Those that are left must still be able to make up for the rest.
                double least = highest > 0 ? Math.Max(0, (budget / highest) - left) : 0;
                wanted = RandomHelper.GetRandomDouble(lowest + (range * least), Math.Min(budget, highest));
                budget = Math.Max(0, budget - wanted);
            }

            var eligible = pool.Where(step => chosen.TrueForAll(other => other.OfferDefinition != step.OfferDefinition)).ToList();
            var preferred = isPreferred is null ? eligible : eligible.Where(isPreferred).ToList();
            if ((preferred.Count > 0 ? preferred : eligible).MinBy(step => Math.Abs(step.Score - wanted)) is not { } nearest)
                break;

            chosen.Add(nearest);
        }

        return chosen;
    }
}
