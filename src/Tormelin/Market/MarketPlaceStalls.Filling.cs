/*
 * Works out what the stalls can sell and fills a single stall with it.
 * LoadAvailableOfferDefinitions splits the offers open to the player into steps and groups them by
 * the good they offer; ResetEntities then draws one group and picks steps from it. The groups are
 * as fresh as their last loading: a changed level, a purchase and a refill during Refresh load
 * them anew, while Renew draws from what is there.
 */
using Common.Collection;
using Common.Utility;

namespace Tormelin;

public sealed partial class MarketPlaceStalls
{
    private const int MaxOfferHoldersCount = 6;
    private const float Growth = 1.4f;

    /// <summary>
    /// The key is the id of the offered good, and the list holds the steps of all offers for it.
    /// </summary>
    private readonly Dictionary<uint, RandomList<MarketPlaceOfferScore>> availableOfferScoresByOffered = [];
    /// <summary>
    /// The count is of steps, so an offer with three steps counts three times. The level starts at
    /// -1, so that even a player at level 0 causes the first loading.
    /// </summary>
    private int totalAvailableOfferCount, candidatesLevel = -1;

    /// <summary>All that a stall may ever sell.</summary>
    public static IEnumerable<OfferDefinition> GetOffers(DefinitionManager definitions) =>
        definitions.Offers.GetEntriesByFamily(Family.OfferMarketPlace)
            .Where(offer => offer.OfferOwnerDefinitionsIds.Contains(KnownIds.MarketStalls));

    /// <summary>The larger an offer has grown, the larger is the bargain.</summary>
    public static IEnumerable<MarketPlaceOfferScore> GetSteps(OfferDefinition offer, int level) =>
        MarketPlaceOfferScore.GetSteps(offer, level, Growth);

    /// <summary>
    /// One more stall for every two levels, up to six: level 3 gives 3, level 4 gives 3.5 and so 3,
    /// level 5 gives 4, and from level 9 on it is 6.
    /// </summary>
    private static int GetHolderCount(int level) => Math.Min((int)MathF.Floor(((level - 3) * 0.5f) + 3), MaxOfferHoldersCount);

    /// <summary>How many offers a stall gets.</summary>
    private static int GetFragmentCount(int level) => level switch
    {
        3 => 1,
        4 or 5 => RandomHelper.GetRandomInteger(1, 3),
        6 => RandomHelper.GetRandomInteger(1, 4),
        _ => RandomHelper.GetWeightedEntry(
            new KeyValuePair<int, int>[] { new(4, level), new(3, (level / 2) + 1), new(2, (level / 3) + 1), new(1, (level / 4) + 1) }),
    };

    private void LoadAvailableOfferDefinitions()
    {
        availableOfferScoresByOffered.Clear();
        (totalAvailableOfferCount, candidatesLevel) = (0, Level);
        foreach (var step in GetOffers(world.Definitions).Where(offer => offer.FulfilsAllRequirements(world))
            .SelectMany(offer => GetSteps(offer, candidatesLevel)))
        {
            availableOfferScoresByOffered.TryAdd(step.OfferDefinition.OfferedDefinitionId, []);
            availableOfferScoresByOffered[step.OfferDefinition.OfferedDefinitionId].Add(step);
            totalAvailableOfferCount++;
        }
    }

    /// <summary>A merchant who has no stall, or any if all have one.</summary>
    private string? GetRandomName()
    {
        var names = GetOffers(world.Definitions).Select(offer => offer.LocalizationTag)
            .Where(tag => tag.Length > 0 && hasText(tag)).Distinct().ToList();
        // A stall being refilled is still listed under its old name, so it gets a different one as
        // long as any is free.
        var free = names.Where(tag => offerHolders.All(stall => stall.LocalizationTag != tag)).ToList();
        return names.Count == 0 ? null : RandomHelper.GetRandomEntry(free.Count > 0 ? free : names);
    }

    /// <summary>Gives the stall a new merchant and new offers.</summary>
    private void ResetEntities(ViewMarketPlaceOfferHolder stall)
    {
        (stall.IsDirty, stall.LocalizationTag, stall.DestructTimeFinish) = (true, GetRandomName(), 0);
        // Cleared before the shown offers are gathered, so the stall's own former offers do not
        // count as shown and may come again.
        stall.OfferEntities.Clear();
        // The stall then stays empty, as there is no group to draw from.
        if (totalAvailableOfferCount == 0)
            return;

        var shown = offerHolders.SelectMany(other => other.OfferEntities).ToList();
        bool showsPearls = shown.Any(entity => entity.OfferItem?.Definition.OfferedDefinitionId == KnownIds.Pearls);
        // Pearls take precedence while no stall shows them and they can be had. Otherwise a random
        // good is drawn. Either way the stall's offers all come from one group and sell the same
        // good.
        if (showsPearls || !availableOfferScoresByOffered.TryGetValue(KnownIds.Pearls, out var pool))
            pool = RandomHelper.GetRandomEntry(availableOfferScoresByOffered.Values);
        // What another stall shows already is only a last resort.
        var picks = MarketPlaceOfferScore.Choose(pool, GetFragmentCount(Level), isPreferred: step =>
            !shown.Exists(entity => entity.DefinitionId == step.OfferDefinition.Id && entity.Count == step.Count));
        picks.Shuffle();
        // Only the id, count and share are set here. SetupEntities makes the offer items from
        // them, so it has to run before the stall is used.
        foreach (var pick in picks)
            stall.OfferEntities.Add(new() { DefinitionId = pick.OfferDefinition.Id, Count = pick.Count, Share = pick.Share });
    }
}
