/*
 * Each tick gives every selection an integer weight, then draws one, ticks its node and drops it
 * if it failed, until one succeeds or none is left. The candidates live in a dictionary made for
 * that tick, so concurrent ticks don't disturb each other's; the random generator is shared, and
 * Pick locks it for the draw.
 */
using Common.Utility;

namespace Common.Tree;

/// <summary>Ticks its nodes in a weighted random order up to the first success.</summary>
public class ProbabilitySelector<T> : Selector<T>
{
    private readonly int weightBase;

    public ProbabilitySelector(params ProbabilitySelection<T>[] children)
        : this(children.Length > 0
            ? children.ToList()
            : throw new ArgumentException("children list is empty", nameof(children)))
    {
    }

    private protected ProbabilitySelector(List<ProbabilitySelection<T>> children)
    {
        ProbabilityChildren = children;
        // Dividing by the count keeps the sum of the weights within an int: four selections of
        // chance 1 get 536870911 each, 2147483644 together. Max avoids a division by zero for an
        // empty list.
        weightBase = int.MaxValue / System.Math.Max(children.Count, 1);
    }

    public List<ProbabilitySelection<T>> ProbabilityChildren { get; }

    /// <summary>Shared by all selectors over the same context, and locked while it is drawn from.</summary>
    internal static Random Randomizer { get; set; } = new();

    protected override RunStatus Execute(T context)
    {
        var candidates = new Dictionary<ProbabilitySelection<T>, int>(ProbabilityChildren.Count);
        // Selections are compared by reference, so one object listed twice makes Add throw.
        foreach (var selection in ProbabilityChildren)
            candidates.Add(selection, (int)(selection.ChanceToExecute * weightBase));

        while (candidates.Count > 0)
        {
            var picked = Pick(candidates);
            if (picked.Composite.Tick(context) == RunStatus.Success)
                return RunStatus.Success;

            candidates.Remove(picked);
        }

        return RunStatus.Failure;
    }

    private static ProbabilitySelection<T> Pick(Dictionary<ProbabilitySelection<T>, int> candidates)
    {
        // The last candidate needs no draw and is ticked even with weight 0.
        if (candidates.Count == 1)
            return candidates.Keys.First();

        lock (Randomizer)
            return RandomHelper.GetWeightedEntry(candidates, Randomizer)!;
    }
}

/// <inheritdoc/>
public class ProbabilitySelector(params ProbabilitySelection<object>[] children)
    : ProbabilitySelector<object>(children);
