/*
 * Checks in which order a BehaviourBatchExecuter ticks its container and announces events, and
 * what it does when a tick throws. The fixture plays container, actor and announcer itself and
 * hands itself to the executer, so both callbacks write to the one list calls. Tick also calls
 * back into the executer, which is how a run in progress meets new requests.
 */
using Common.Logging;
using Common.Mvc;
using Common.Tree;

namespace Common.Tests;

public sealed class BehaviourBatchExecuterTest : IBehaviourContainer, IBehaviourActor, IBehaviourModule, IBehaviourAnnouncer
{
    private readonly List<string> calls = [];
    private BehaviourBatchExecuter executer = null!;
    private bool isBroken;

    public IBehaviourAnnouncer BehaviourProxy => this;

    [SetUp]
    public void SetUp()
    {
        calls.Clear();
        isBroken = false;
        executer = new BehaviourBatchExecuter(this, this, this, new MvcHandler());
    }

    [TearDown]
    public void TearDown() => executer.Dispose();

    [Test]
    public void EventsFiredWithinARunWaitForTheNextFlush()
    {
        executer.RunOrQueue(new Named("a", "b", "c"));
        Assert.That(calls, Is.EqualTo(["tick a", "told a"]));
        executer.Flush();
        // Tick asks for a null run and a flush in a, b and c alike, yet only one plain tick
        // follows, and it comes after the queued events.
        Assert.That(calls[2..], Is.EqualTo(["tick b", "told b", "tick c", "told c", "tick "]));
    }

    [Test]
    public void AFailingTreeIsNotAnnouncedAndHarmsNoLaterRun()
    {
        executer.RunOrQueue(new Named("broken"));
        executer.RunOrQueue(null);
        // There is no "told broken", and the null run still ticks, so the exception left the
        // executer ready for the next run.
        Assert.That(calls, Is.EqualTo(["tick broken", "tick "]));
    }

    [Test]
    [NonParallelizable]
    public void ABrokenRuleIsToldOnceButABrokenEventEachTime()
    {
        var log = new MemoryAppender();
        Log.RegisterAppenders(log);
        isBroken = true;
        executer.Flush();
        executer.Flush();
        executer.RunOrQueue(new Named("a"));
        executer.RunOrQueue(new Named("b"));
        // The appender leaves the shared logger before the assertion, which would skip this line
        // by throwing.
        Log.Logger.RemoveAppender(log);
        // One entry for the two failing flushes together and one for each of the two failing
        // events: 1 + 2 = 3.
        Assert.That(log.Entries, Has.Count.EqualTo(3));
    }

    [Test]
    public void NamesWhatIsMissing()
    {
        Assert.That(() => new BehaviourBatchExecuter(null!, null!, this, new MvcHandler()),
            Throws.ArgumentNullException.With.Property("ParamName").EqualTo("container"));
        Assert.That(() => new BehaviourBatchExecuter(null!, this, this, new MvcHandler()),
            Throws.ArgumentNullException.With.Property("ParamName").EqualTo("actor"));
    }

    void IBehaviourContainer.Tick(IMvcHandler mvc, IBehaviourActor actor, IBehaviourTreeEvent? treeEvent)
    {
        var named = treeEvent as Named;
        calls.Add($"tick {named?.Name}");
        if (isBroken || named?.Name == "broken")
            throw new InvalidOperationException();

        foreach (string next in named?.Next ?? [])
            executer.RunOrQueue(new Named(next));
        if (named is not null)
        {
            executer.RunOrQueue(null);
            executer.Flush();
        }
    }

    void IBehaviourAnnouncer.EventFired(IBehaviourActor actor, IBehaviourTreeEvent treeEvent) =>
        calls.Add($"told {((Named)treeEvent).Name}");

    private sealed record Named(string Name, params string[] Next) : IBehaviourTreeEvent;
}
