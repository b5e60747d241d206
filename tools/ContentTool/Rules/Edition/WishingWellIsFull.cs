using Vorn.Controller;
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

        var days = Enumerable.Range(0, Days)
            .Select(day => DemandFortuneWheelBehaviour.DrawPrizes(wheel, _ => true, new Random(day))).ToList();
        int least = days.Min(prizes => prizes.Count);
        if (least < wheel.GainAmount)
            yield return content.Fault(wheel, $"on some days only {least} of {wheel.GainAmount} prizes can be drawn");
        foreach (var prize in wheel.SubRewards.Keys.Except(days.SelectMany(prizes => prizes)))
            yield return content.Fault(wheel, $"never brings \"{prize.Name}\"; the sum of all numbers decides which ones can be drawn");
    }
}
