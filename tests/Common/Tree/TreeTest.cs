/*
 * Ticks small behaviour trees and checks which nodes ran, in which order, and with what status the
 * tree answered. Leaves made by Yes, No and Node add their name to the list ran and then succeed
 * or fail, so an expected "ab" means that a ran, then b, and nothing else. The cases of Trees run
 * through Ticks; switches, multiplexed elements and weighted chances have tests of their own.
 * SetUp empties ran before each test, because NUnit by default uses one instance of the fixture
 * for all its tests.
 */
using Common.Tree;

namespace Common.Tests;

public sealed class TreeTest
{
    /// <summary>The nodes that ran in the last tick.</summary>
    private readonly List<string> ran = [];

    /// <summary>
    /// The source is static and has no fixture at hand, so each case carries a function that builds
    /// its tree from the instance that later runs it.
    /// </summary>
    private static IEnumerable<TestCaseData> Trees()
    {
        yield return Case("sequence ends at a failure", t => new Sequence(t.Yes("a"), t.No("b"), t.Yes("c")), "ab", false);
        yield return Case("empty sequence", _ => new Sequence(), "", true);
        yield return Case("selector ends at a success", t => new PrioritySelector(t.No("a"), t.Yes("b"), t.Yes("c")), "ab", true);
        yield return Case("empty selector", _ => new PrioritySelector(), "", false);
        yield return Case("condition ignores its child", t => new Condition(_ => true, t.No("a")), "a", true);
        yield return Case("condition that is false", t => new Condition(_ => false, t.Yes("a")), "", false);
        yield return Case("decorator answers for its child", t => new Decorator(_ => true, t.No("a")), "a", false);
        yield return Case("decorator without a child", _ => new Decorator(_ => true, null), "", true);
        yield return Case("decorator that is false", t => new Decorator(_ => false, t.Yes("a")), "", false);
        yield return Case("choice takes the second", t => new Choice(_ => false, t.Yes("a"), t.No("b")), "b", true);
        yield return Case("choice without a second", t => new Choice(_ => false, t.Yes("a")), "", true);
        yield return Case("action that is not due", t => new TreeAction<object>(_ => false, _ => t.ran.Add("a")), "", true);
        yield return Case("action without an action", _ => new TreeAction(), "", false);
        // DecoratorContinue makes its parent group go on whatever the child answered: a succeeds,
        // yet the selector still tries b and ends there, before c.
        yield return Case(
            "going on in a selector", t => new PrioritySelector(new DecoratorContinue(t.Yes("a")), t.Yes("b"), t.Yes("c")), "ab", true);
        yield return Case(
            "going on in a sequence", t => new Sequence(new DecoratorContinue(t.No("a")), t.Yes("b")), "ab", true);
        // Here the parent is a Decorator and no group, so a's success counts as usual and the
        // selector does not reach b.
        yield return Case(
            "no parent below a decorator",
            t => new PrioritySelector(new Decorator(new DecoratorContinue(t.Yes("a"))), t.Yes("b")), "a", true);
        yield return Case("one node for each", t => new MultiplexSequence<object, string>(t.Yes, "x", "y"), "xy", true);
        yield return Case("one node for none", t => new MultiplexSequence<object, string>(t.Yes), "", true);
        yield return Case("chances for none", t => new MultiplexProbabilitySelector<object>(_ => null!), "", false);

        static TestCaseData Case(string name, Func<TreeTest, Composite<object>> tree, string ran, bool success) =>
            new TestCaseData(tree, ran, success).SetName(name);
    }

    [SetUp]
    public void Forget() => ran.Clear();

    [TestCaseSource(nameof(Trees))]
    public void Ticks(Func<TreeTest, Composite<object>> tree, string expected, bool success)
    {
        var status = tree(this).Tick(this);
        // Every status but Success counts as false. The names and the status are compared
        // together, so that a failure shows both.
        Assert.That((string.Concat(ran), status == RunStatus.Success), Is.EqualTo((expected, success)));
    }

    [TestCase(1, "one")]
    [TestCase(2, "two")]
    [TestCase(3, "else")]
    [TestCase(null, "none")]
    public void ASwitchTakesTheBranchOfTheValue(int? value, string branch)
    {
        // Two branches stand for 1 and the first wins, so "late" does not run. The branch without
        // a value catches null ahead of the default, which is left for 3.
        var tree = new Switch<int?>(
            _ => value, Yes("else"), new(1, Yes("one")), new(2, Yes("two")), new(1, Yes("late")), new(Yes("none")));
        tree.Tick(this);
        Assert.That(ran, Is.EqualTo([branch]));
    }

    [Test]
    public void AnUnfinishedSwitchSaysWhatIsMissing()
    {
        Assert.That(
            () => new Switch<int>(_ => 3, new SwitchArgument<object, int>(1, Yes("a"))).Tick(this),
            Throws.TypeOf<NotSupportedException>().With.Message.EqualTo(
                "No valid statement was found to match the switch value."));
        // The selector is null here too, so the missing branches are noticed before it.
        Assert.That(() => new Switch<int>(null, default(Composite<object>), null).Tick(this), Throws.TypeOf<CompositeException>()
            .With.Message.EqualTo("Switch statement has no arguments, and no default statement. Can not run."));
        Assert.That(() => new Switch<int>(null, Yes("a")).Tick(this), Throws.TypeOf<CompositeException>()
            .With.Message.EqualTo("Switch statement is null."));
    }

    [Test]
    public void ElementsOfTheContextAreTickedOneByOne()
    {
        var node = new Condition<string>(text =>
        {
            ran.Add(text);
            return text != "b";
        });
        var stopping = new DynamicMultiplexSequence<string, char>(node, (letter, _) => letter.ToString(), text => text.ToCharArray());
        var concluding =
            new DynamicMultiplexSequenceConclusion<string, char>(node, (letter, _) => letter.ToString(), text => text.ToCharArray());
        Assert.That(stopping.Tick("abc"), Is.EqualTo(RunStatus.Failure));
        Assert.That(concluding.Tick("abc"), Is.EqualTo(RunStatus.Failure));
        // Both fail on b, but stopping ends there after "ab", while concluding ticks c as well and
        // adds "abc".
        Assert.That(string.Concat(ran), Is.EqualTo("ababc"));
        Assert.That((stopping.Tick(""), concluding.Tick("ac")), Is.EqualTo((RunStatus.Success, RunStatus.Success)));
    }

    [Test]
    public void ChancesGiveTheOrder()
    {
        var tree = new ProbabilitySelector<TreeTest>(Chance("a", 0.5), Chance("b", 0.25), Chance("c", 0.25));
        // Laid end to end the chances reach 0.5, 0.75 and 1, so 0.6 falls to b. Of what is left, a
        // holds two thirds, so 0.9 falls to c, and a comes last.
        ProbabilitySelector<TreeTest>.Randomizer = new Draws(0.6, 0.9);
        Assert.That(tree.Tick(this), Is.EqualTo(RunStatus.Failure));
        Assert.That(string.Concat(ran), Is.EqualTo("bca"));
        Assert.That(() => Chance("d", 1.5), Throws.ArgumentException);
        Assert.That(() => new ProbabilitySelector<TreeTest>(), Throws.ArgumentException);

        static ProbabilitySelection<TreeTest> Chance(string name, double chance) =>
            new(new Condition<TreeTest>(test =>
            {
                test.ran.Add(name);
                // Fails on purpose, so that the selector has to go through all three.
                return false;
            }), chance);
    }

    private Composite<object> Yes(string name) => Node(name, true);

    private Composite<object> No(string name) => Node(name, false);

    private Condition Node(string name, bool answer) => new(_ =>
    {
        ran.Add(name);
        return answer;
    });
}
