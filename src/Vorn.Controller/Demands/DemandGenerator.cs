using Common.Collection;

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

    /// <summary>The lines of a new order; none when the player can deliver nothing yet.</summary>
    /// <param name="isOpen">Leaves out what the player can't deliver yet.</param>
    public List<MarketPlaceOfferScore> ChooseLines(Func<OfferDefinition, bool> isOpen, Balancing? balancing = null)
    {
        var pool = new RandomList<MarketPlaceOfferScore>(definition.GetOwningOffersByFamily(Family.OfferMarketPlace)
            .Where(offer => offer.OfferedDefinitionId == KnownIds.SoftCurrency && isOpen(offer))
            .SelectMany(GetSizes));
        return pool.Count == 0 ? [] : MarketPlaceOfferScore.Choose(pool, MostLines, balancing: balancing);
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
    public RewardDefinition? ChooseReward(IEnumerable<MarketPlaceOfferScore> lines)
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
    private IEnumerable<MarketPlaceOfferScore> GetSizes(OfferDefinition offer)
    {
        if (!offer.Requirements.Any(condition => condition.Family == Family.RequirementProgression))
            throw new InvalidOperationException($"{offer} has no first level.");
        if (offer.OfferChargeDefinitions.IsEmpty)
            throw new InvalidOperationException($"{offer} wants no goods.");

        return MarketPlaceOfferScore.GetSteps(offer, level, Growth);
    }
}
