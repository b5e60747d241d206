namespace Tormelin;

/// <summary>An offer of the market at one step of its growth. The higher the score, the larger the bargain.</summary>
public sealed record MarketPlaceOfferScore(OfferDefinition OfferDefinition, ushort Count, float Share, double Score)
{
    private const float Growth = 1.4f;

    /// <summary>One step for each level from the offer's first to the player's; the offer's limit is the last that counts.</summary>
    public static IEnumerable<MarketPlaceOfferScore> GetSteps(OfferDefinition offer, int level)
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
            float share = step == 0 ? 1 : (float)(Math.Pow(Growth, step) * ((i * -0.1f) + 1 + amount)) / amount / (step + 1);
            yield return new(offer, (ushort)(step + 1), share, score + (15 * Math.Min(1, step / 10d)));
        }
    }
}
