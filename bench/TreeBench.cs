/*
 * Ticks one behaviour tree 100,000 times per measured frame and prints the median time. The
 * context fixes which branches are taken and counts the leaves that ran, which is checked at the
 * end to prove that the expected path was measured.
 */
using Common.Tree;

namespace Bench;

/// <summary>Ticks a tree like those of the buildings until a million of its nodes have run.</summary>
internal static class TreeBench
{
    private const int NodeTicks = 1_000_000;

    public static void Run()
    {
        var context = new Context();
        // Every tick runs the leaf of the first child, then those of the condition, of the
        // switch's argument 1 and of the sequence's end. The switch's default leaf is not reached.
        Composite<Context> tree = new PrioritySelector<Context>(
            new DecoratorContinue<Context>(Leaf()),
            new Decorator<Context>(
                building => building.IsRipe,
                new Sequence<Context>(
                    new Condition<Context>(_ => true, Leaf()),
                    new Switch<Context, int>(building => building.State, Leaf(), new SwitchArgument<Context, int>(1, Leaf())),
                    Leaf())));

        // Six nodes that decide, and the four leaves they lead to.
        const int nodes = 10;
        var watch = new Stopwatches(1);
        watch.Run(() =>
        {
            for (int i = 0; i < NodeTicks / nodes; i++)
                tree.Tick(context);
            watch.Lap(0);
        });
        int ticks = (Stopwatches.WarmUp + Stopwatches.Frames) * (NodeTicks / nodes);
        // Warm-up frames tick the tree as well, so they belong in the expected count of four
        // leaves a tick.
        if (context.Leaves != ticks * 4)
            throw new InvalidOperationException($"{context.Leaves} leaves in {ticks} ticks: the tree runs other nodes");

        Console.WriteLine($"{NodeTicks:N0} node ticks: {watch.Median(0) / 1000:0.0} ms, {watch.AllocatedPerFrame:0} bytes allocated");

        static TreeAction<Context> Leaf() => new(building => building.Leaves++);
    }

    private sealed class Context
    {
        public bool IsRipe { get; set; } = true;

        /// <summary>
        /// Matches the switch argument 1; another value would lead to the default leaf.
        /// </summary>
        public int State { get; set; } = 1;

        public int Leaves { get; set; }
    }
}
