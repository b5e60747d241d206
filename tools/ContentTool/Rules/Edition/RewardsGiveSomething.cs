/*
 * Checks what rewards give and how deep rewards and loans are nested. Depth serves both searches;
 * the caller passes the way down to the next level.
 */
using Vorn.Model;

namespace ContentTool;

internal sealed class RewardsGiveSomething : EditionRule
{
    /// <summary>
    /// Depth stops counting at DeepestDraw + 1, so DeepestLoan must not be larger than DeepestDraw
    /// or its fault could never appear.
    /// </summary>
    private const int DeepestLoan = 3, DeepestDraw = 8;

    public override IEnumerable<string> Faults(Content content)
    {
        foreach (var reward in content.Definitions.Rewards.Entries)
        {
            if (reward.GainDefinition is null && reward.SubRewards.Count == 0)
                yield return content.Fault(reward, "gives nothing");
            // Only transactions and a quest's own offer set its rules going while the game runs.
            if (reward.GainDefinition is QuestDefinition)
                yield return content.Fault(reward, "gives a quest, which would lie idle until the next start");
            if (Depth(reward, one => one.SubRewards.Keys) > DeepestDraw)
                yield return content.Fault(reward, "draws among rewards that lead back to it");
        }
        foreach (var it in content.Definitions.Roots.Entries)
        {
            if (Depth(it, one => one.Loans.Select(loan => loan.GainDefinition).OfType<RootDefinition>()) > DeepestLoan)
                yield return content.Fault(it, $"lends things that lend things, more than {DeepestLoan} deep");
        }
    }

    /// <summary>
    /// Something with nothing below it has depth 0, and A to B to C has 2. A circle is cut off at
    /// 9, which is over both limits.
    /// </summary>
    private static int Depth<T>(T start, Func<T, IEnumerable<T>> below, int depth = 0) =>
        depth > DeepestDraw ? depth : below(start).Select(next => Depth(next, below, depth + 1)).DefaultIfEmpty(depth).Max();
}
