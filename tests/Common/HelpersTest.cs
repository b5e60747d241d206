/*
 * Checks small helpers: the parent links of a hierarchy, stack and list functions, one-shot locks
 * and counters, a singleton base and argument checks. Two nested classes give the generic bases
 * something concrete to work on: Node for HierarchyGroup and Only for Singleton. The concurrent
 * tests use Parallel.For to have many threads ask at once and expect a single winner.
 */
using Common.Pattern;
using Common.Utility;

namespace Common.Tests;

public sealed class HelpersTest
{
    [Test]
    public void ANodeTellsItsChildrenWhoseTheyAre()
    {
        Node root = new("root"), child = new("child"), other = new("other");
        root.Add(child);
        // Adding the same child twice leaves one entry, and index 0 puts the next one in front of
        // it.
        root.Add(child);
        root.Add(other, 0);
        Assert.That(root.Children, Is.EqualTo([other, child]));
        Assert.That(child.Parent, Is.SameAs(root));

        // Removing a child from a group that does not hold it must not clear the child's real
        // parent.
        other.Remove(child);
        Assert.That(child.Parent, Is.SameAs(root));
        root.Remove(child);
        Assert.That(child.Parent, Is.Null);
    }

    /// <summary>
    /// Each text lists the stack from the top down: in "cba", c has nothing above it and a nothing
    /// below. Null means the entry is not in the stack at all, which false would hide.
    /// </summary>
    [TestCase("cba", 'b', true, true)]
    [TestCase("cba", 'c', false, true)]
    [TestCase("cba", 'a', true, false)]
    [TestCase("cba", 'd', null, null)]
    [TestCase("x", 'x', false, false)]
    [TestCase("", 'x', null, null)]
    public void KnowsWhatLiesAboveAndBelow(string fromTheTop, char entry, bool? above, bool? below)
    {
        // The Stack constructor pushes in order and leaves the last item on top, so the text is
        // reversed first.
        var stack = new Stack<char>(fromTheTop.Reverse());
        Assert.That(CollectionHelper.HasAbove(stack, entry), Is.EqualTo(above));
        Assert.That(CollectionHelper.HasBelow(stack, entry), Is.EqualTo(below));
    }

    [Test]
    public void JoinsPrependsAndRemoves()
    {
        // A null item becomes empty text but keeps its separators.
        Assert.That(CollectionHelper.Implode(new int?[] { 1, null, 3 }, ", "), Is.EqualTo("1, , 3"));
        Assert.That(CollectionHelper.Prepend([3, 4], 1, 2), Is.EqualTo([1, 2, 3, 4]));
        // The matches 2 and 4 are neighbours, which would catch a removal that loses its place
        // after unlinking a node.
        var list = new LinkedList<int>([1, 2, 4, 3]);
        Assert.That(CollectionHelper.RemoveAll(list, number => number % 2 == 0), Is.EqualTo(2));
        Assert.That(list, Is.EqualTo([1, 3]));
    }

    [Test]
    public void MarksAndCountersAnswerOnce()
    {
        var mark = new Interlocker();
        Assert.That((mark.TryLock(), mark.TryLock()), Is.EqualTo((true, false)));
        mark.Unlock();
        Assert.That(mark.TryLock(), Is.True);

        // Decrement reports true only for the step that reaches zero, here the hundredth.
        var counter = new InterlockerCounter(100);
        int zeros = 0;
        Parallel.For(0, 100, _ => zeros += counter.Decrement() ? 1 : 0);
        Assert.That(zeros, Is.EqualTo(1));
        Assert.That(() => ThreadingHelper.TryExit(mark), Throws.Nothing);
    }

    [Test]
    public void ASingletonIsMadeOnce()
    {
        var all = new Only[16];
        Parallel.For(0, all.Length, i => all[i] = Only.Instance);
        Assert.That(all.Distinct().Count(), Is.EqualTo(1));
        // Comparing references would miss an instance that was made and thrown away, so the
        // constructor runs are counted as well.
        Assert.That(Only.Made, Is.EqualTo(1));
    }

    [Test]
    public void ChecksNameTheArgument()
    {
        // Only the start is compared, because ArgumentNullException can append the parameter name
        // to its message.
        Assert.That(() => Assertion.HasText(" ", "path"), Throws.ArgumentNullException.With.Message.StartsWith(
            "String argument 'path' must have text; it must not be null, empty, or blank."));
        Assert.That(() => Assertion.ArgumentNotNull(null, "item"), Throws.ArgumentNullException.With.Message.StartsWith(
            "Argument 'item' must not be null."));
    }

    private sealed class Node(string name) : HierarchyGroup<Node, string>(name);

    private sealed class Only : Singleton<Only>
    {
        public Only() => Made++;

        public static int Made { get; private set; }
    }
}
