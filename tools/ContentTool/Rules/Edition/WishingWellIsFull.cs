using Vorn.Model;

namespace ContentTool;

/// <summary>Draws the prizes of a day as the game does; an empty place would be drawn anew in every frame.</summary>
internal sealed class WishingWellIsFull : EditionRule
{
    private const int Days = 1000;

    public override IEnumerable<string> Faults(Content content)
    {
        if (content.Find<RewardDefinition>(KnownIds.FortuneWheelPrizes) is not { } wheel)
            yield break;

        var days = Enumerable.Range(0, Days).Select(day => Draw(wheel, new Random(day))).ToList();
        int least = days.Min(prizes => prizes.Count);
        if (least < wheel.GainAmount)
            yield return content.Fault(wheel, $"on some days only {least} of {wheel.GainAmount} prizes can be drawn");
        foreach (var prize in wheel.SubRewards.Keys.Except(days.SelectMany(prizes => prizes)))
            yield return content.Fault(wheel, $"never brings \"{prize.Name}\"; the sum of all numbers decides which ones can be drawn");
    }

    private static List<RewardDefinition> Draw(RewardDefinition wheel, Random random)
    {
        var left = wheel.SubRewards.OrderBy(prize => prize.Value).ToList();
        double sum = left.Sum(prize => prize.Value), border = sum / 15 + 1, budget = sum / 10 + 30;
        List<RewardDefinition> drawn = [];
        while (drawn.Count < wheel.GainAmount)
        {
            double most = budget < 35 ? 4 : budget < 57 ? 9 : 15;
            var choice = left.Where(prize => drawn.Count == 0 ? prize.Value > border : prize.Value <= most).ToList();
            if (choice.Count == 0)
                break;
            var prize = choice[random.Next(choice.Count)];
            left.Remove(prize);
            budget -= prize.Value;
            drawn.Add(prize.Key);
        }
        return drawn;
    }
}
