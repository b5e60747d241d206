using Vorn.Model;

namespace ContentTool;

/// <summary>Draws the prizes of a day as the game does; an empty place would be drawn anew in every frame.</summary>
internal sealed class WishingWellIsFull : EditionRule
{
    private const int Days = 1000;

    public override IEnumerable<string> Faults(Content content)
    {
        var wheel = content.Find<RewardDefinition>(KnownIds.FortuneWheelPrizes);
        if (wheel is not null && Enumerable.Range(0, Days).Min(day => Draw(wheel, new Random(day))) is var least
            && least < wheel.GainAmount)
            yield return content.Fault(wheel, $"on some days only {least} of {wheel.GainAmount} prizes can be drawn");
    }

    private static int Draw(RewardDefinition wheel, Random random)
    {
        var left = wheel.SubRewards.Values.Order().ToList();
        double border = left.Sum() / 15 + 1, budget = left.Sum() / 10 + 30;
        for (int drawn = 0; drawn < wheel.GainAmount; drawn++)
        {
            double most = budget < 35 ? 4 : budget < 57 ? 9 : 15;
            var choice = left.Where(number => drawn == 0 ? number > border : number <= most).ToList();
            if (choice.Count == 0)
                return drawn;
            double number = choice[random.Next(choice.Count)];
            left.Remove(number);
            budget -= number;
        }
        return (int)wheel.GainAmount;
    }
}
