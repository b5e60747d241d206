using Common.Collection;
using Common.Utility;

namespace Vorn.Controller;

/// <summary>
/// Draws what a customer orders. All that a player of the level can deliver gets a score; a total is drawn, and lines
/// are chosen whose scores add up towards it. Many pieces of what he has long been able to make score high and earn the better
/// rewards; a few new and dear ones score low.
/// </summary>
public sealed class DemandGenerator(DemandDefinition definition, ItemManager world, long level)
{
    private const int MostLines = 6;
    private const float Growth = 1.15f;

    /// <summary>Nothing, as long as there is nothing to order.</summary>
    /// <param name="isOpen">Leaves out what the player can't deliver yet.</param>
    public List<DemandLine> ChooseLines(Func<OfferDefinition, bool> isOpen, Balancing? balancing = null)
    {
        var pool = new RandomList<DemandLine>(definition.GetOwningOffersByFamily(Family.OfferMarketPlace)
            .Where(offer => offer.OfferedDefinitionId == KnownIds.SoftCurrency && isOpen(offer))
            .SelectMany(GetSizes));
        if (pool.Count == 0)
            return [];

        pool.Shuffle();
        double lowest = pool.Min(line => line.Score);
        double highest = pool.Max(line => line.Score);
        double range = highest - lowest;
        double target = lowest + (range * ((RandomHelper.GetRandomSingle() * 0.94) + 0.03) * MostLines);
        if (balancing != null)
        {
            (balancing.MinScore, balancing.MaxScore, balancing.TotalScore) = (lowest, highest, target);
            balancing.Scores.AddRange(pool);
        }

        var chosen = new List<DemandLine>();
        for (int left = MostLines; left > 0; left--)
        {
            double wanted = target;
            if (left > 1)
            {
                // The lines that are left must still be able to make up for the rest.
                double least = highest > 0 ? Math.Max(0, (target / highest) - left) : 0;
                wanted = RandomHelper.GetRandomDouble(lowest + (range * least), Math.Min(target, highest));
                target = Math.Max(0, target - wanted);
            }

            var next = pool.Where(line => chosen.TrueForAll(other => other.Offer != line.Offer))
                .MinBy(line => Math.Abs(line.Score - wanted));
            if (next is null)
                break;
            chosen.Add(next);
        }

        return chosen;
    }

    /// <summary>Draws an order for any player of the level, whatever else the offers require.</summary>
    /// <returns>The score of its lines.</returns>
    public double Simulate(Balancing balancing)
    {
        balancing.Level = (uint)level;
        balancing.SelectedScores.AddRange(ChooseLines(IsOpenByLevel, balancing));
        balancing.Reward = ChooseReward(balancing.SelectedScores);
        return balancing.SelectedScoresTotalScore;
    }

    /// <summary>The best one that the order has earned; an order that asks little still gets the smallest.</summary>
    public RewardDefinition? ChooseReward(IEnumerable<DemandLine> lines)
    {
        double total = lines.Sum(line => line.Score);
        var rewards = definition.DemandExecuteRewards
            .Where(reward => reward.Key.FulfilsAllRequirements(world))
            .OrderByDescending(reward => reward.Value)
            .ToList();
        return rewards.Find(reward => reward.Value < total).Key ?? rewards.LastOrDefault().Key;
    }

    private bool IsOpenByLevel(OfferDefinition offer) => offer.Requirements.Any(condition =>
        condition.ObserveDefinitionsIds.Contains(KnownIds.PlayerLevel) && condition.ObserveMinimumAmount <= level);

    /// <summary>Each level from the first to the last one of the offer adds a larger line.</summary>
    private IEnumerable<DemandLine> GetSizes(OfferDefinition offer)
    {
        var condition = offer.Requirements.FirstOrDefault(condition => condition.Family == Family.RequirementProgression)
            ?? throw new InvalidOperationException($"{offer} has no first level.");
        if (offer.OfferChargeDefinitions.IsEmpty)
            throw new InvalidOperationException($"{offer} wants no goods.");

        int firstLevel = (int)condition.ObserveMinimumAmount;
        int lastLevel = offer.Limit;
        double score = (20 * Math.Min(1, offer.OfferChargeDefinitions[0].FeeAmount / 15d))
            + (45 * Math.Min(1, (level - firstLevel) / 20d))
            + (20 * Math.Min(1, Math.Max(0, level - lastLevel) / 20d));

        for (int sizeLevel = firstLevel; sizeLevel <= Math.Min(lastLevel, level); sizeLevel++)
        {
            int step = sizeLevel - firstLevel;
            ushort count = (ushort)(step + 1);
            yield return new(offer, count, GetShare(offer, sizeLevel, step) / count, score + (15 * Math.Min(1, step / 10d)));
        }
    }

    private static float GetShare(OfferDefinition offer, int sizeLevel, int step)
    {
        if (step == 0)
            return 1;

        float offered = offer.OfferedAmount;
        return (float)(Math.Pow(Growth, step) * ((sizeLevel * -0.1f) + 1 + offered)) / offered;
    }
}
