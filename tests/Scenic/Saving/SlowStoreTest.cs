/*
 * Drives cloud and back end stores whose answers are held back in MemoryStore.Delayed, with time
 * limits that expire only when Timers.RunOut is called. The order of those two calls decides each
 * case, so no test has to wait for real time. The tests check that each request ends once and that
 * a late answer changes nothing.
 */
namespace Vorn.Scenic.Tests;

/// <summary>Stores elsewhere answer late, never, or with a failure.</summary>
internal sealed class SlowStoreTest : SaveFolderFixture
{
    [TestCase(true, false, ProgressStatus.Completed)]
    [TestCase(false, false, ProgressStatus.Failed)]
    [TestCase(true, true, ProgressStatus.Failed)]
    public void AnUploadEndsWithTheAnswerOrTheTimeLimit(bool isTaken, bool isTooLate, ProgressStatus outcome)
    {
        var (cloud, clock) = (new MemoryStore(null, lists: false) { TakesSaves = isTaken }, new Timers());
        using var game = new SavedGame(Folder, cloud: cloud, clock: clock).Begin();
        // Set only after Begin, so that loading is still answered at once.
        cloud.Delayed = [];
        game.Execute(new ProgressSaveCloudNotification());
        var fetched = cloud.Delayed.Single();
        // Cleared before the answer is given, because that answer leads to the write, which then
        // waits here as the only entry.
        cloud.Delayed.Clear();
        fetched(); // there is no copy yet
        game.Manager.Flush(ProgressSource.Cloud, Timeout.InfiniteTimeSpan);
        // A function, since each call has to take a new copy of the statuses.
        var statuses = () => game.Statuses.Where(sent => sent.Source == ProgressSource.Cloud).Select(sent => sent.SaveStatus);
        Assert.That(statuses(), Is.EqualTo([ProgressStatus.Pending]));

        if (isTooLate)
            clock.RunOut();
        cloud.Delayed.Single()();
        // The limit expires after the answer as well and must not add a second outcome.
        clock.RunOut();
        Assert.That(statuses(), Is.EqualTo([ProgressStatus.Pending, outcome]));
    }

    [Test]
    public void WithoutAnAnswerTheWorldLoadsOnTheMainThreadAndALateOneIsDropped()
    {
        using (var first = new SavedGame(Folder).Begin())
            first.Book(SavedGame.Coins, 3).Save();
        // Slot 6 holds the first full save together with the later change, so this cloud copy also
        // contains the 3 coins.
        var (cloud, clock) = (new MemoryStore(File.ReadAllBytes(FileOf(6)), lists: true) { Delayed = [] }, new Timers());
        using var game = new SavedGame(Folder, cloud: cloud, clock: clock);
        List<Action> mainThread = [];
        game.Manager.RunOnMainThread = mainThread.Add;
        var actor = new ProgressBehaviourActor(null);
        new ProgressLoadBehaviour(game.Mvc).Tick(game.Mvc, actor, null);

        clock.RunOut();
        // The expired limit only queues the rest of the load; it must not touch the world on the
        // timer's thread.
        Assert.That(actor.IsProgressLoaded, Is.False);
        cloud.Delayed.Single()();
        // Single also shows that the late answer has queued nothing further.
        mainThread.Single()();
        Assert.That((actor.IsProgressLoaded, game.Stock(SavedGame.Coins)), Is.EqualTo((true, 3)));
        Assert.That(game.Manager.GetLatest(ProgressSource.Cloud), Is.Null);
    }

    [Test]
    public void ACloudThatFailsOrStaysSilentIsNotEmpty([Values] bool throws)
    {
        var clock = new Timers();
        // A store that lists unpacks the three bytes during the fetch and throws; the other one
        // never gets to answer, and only the time limit ends it.
        using var game = new SavedGame(Folder, cloud: new MemoryStore([1, 2, 3], lists: throws) { Delayed = [] }, clock: clock);
        List<string> answers = [];
        game.Execute(new ProgressFetchCompareNotification
        {
            Source = ProgressSource.Cloud,
            Callback = (_, _) => answers.Add("compared"),
            Failed = () => answers.Add("failed"),
        });
        clock.RunOut();
        Assert.That(answers, Is.EqualTo(["failed"]));
    }

    [Test]
    public void ANewPlayerHearsNothingOfABackEndThatFails()
    {
        using var game = new SavedGame(Folder, remote: new MemoryStore([1, 2, 3], lists: false)).Begin();
        Assert.That(game.Prompts, Is.Empty);
    }

    /// <summary>Its timers fire when the test says so.</summary>
    private sealed class Timers : TimeProvider
    {
        private readonly List<Action> started = [];

        /// <summary>
        /// Timers stay in the list, so a second call fires them again, even disposed ones. A
        /// callback must not start a new timer, because changing the list makes ForEach throw.
        /// </summary>
        public void RunOut() => started.ForEach(fire => fire());

        public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
        {
            started.Add(() => callback(state));
            // The real timer never becomes due by itself; it only gives the caller something to
            // dispose.
            return base.CreateTimer(callback, state, Timeout.InfiniteTimeSpan, period);
        }
    }
}
