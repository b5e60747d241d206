namespace Vorn.Scenic.Tests;

/// <summary>When the world is written, and that nothing is written when it must not be.</summary>
internal sealed class AutosaveTest : SaveFolderFixture
{
    private readonly Clock clock = new();

    [Test]
    public void ChangesWaitForTheNextPointUnlessTheyWeighEnough()
    {
        using var game = new SavedGame(Folder);
        var runner = new ProgressObserverRunner(game.Player, game.Saving.ProgressProxy, clock);
        runner.IncreaseWeight(ProgressScoreWeight.Low);
        Assert.That(SecondsUntilSave(runner), Is.EqualTo(45));
        Assert.That(runner.HasChanges, "It is time to save them, but nobody has yet.");

        runner.IncreaseWeight(ProgressScoreWeight.Low);
        Assert.That(SecondsUntilSave(runner), Is.EqualTo(30));
        Assert.That(SecondsUntilSave(runner), Is.Null, "Nothing has changed.");

        for (int change = 0; change < 63; change++)
            runner.IncreaseWeight(ProgressScoreWeight.Low);
        Assert.That(runner.CheckScoreAndReset(out _), Is.False);
        runner.IncreaseWeight(ProgressScoreWeight.Low);
        Assert.That(SecondsUntilSave(runner), Is.Zero);
    }

    [Test]
    public void TheThreadSavesAWeightyChangeAtOnce()
    {
        using var game = new SavedGame(Folder).Begin();
        game.Execute(new ProgressStartupNotification());
        game.Book(SavedGame.Coins, 6);
        int before = game.Statuses.Count();
        game.Execute(new ProgressPushScoreNotification { Weight = ProgressScoreWeight.Immediate });
        Assert.That(() => game.Statuses.Skip(before).LastOrDefault()?.SaveStatus, Is.EqualTo(ProgressStatus.Completed).After(5000, 10));
        using var next = new SavedGame(Folder).Begin();
        Assert.That(next.Stock(SavedGame.Coins), Is.EqualTo(6));
    }

    /// <summary>A save that was on its way would bring the old world back.</summary>
    [Test]
    public void NothingIsWrittenAfterAReset()
    {
        using var game = new SavedGame(Folder).Begin();
        game.Execute(new ProgressStartupNotification());
        game.Book(SavedGame.Coins, 6);
        game.Execute(new ProgressPushScoreNotification { Weight = ProgressScoreWeight.Immediate });
        game.Execute(new ProgressShutdownNotification());
        game.Execute(new ProgressResetNotification());
        game.Book(SavedGame.Coins).Save();
        Thread.Sleep(100);
        Assert.That(Files, Is.Empty);
    }

    [Test]
    public void ARestoredSaveReplacesTheOthers()
    {
        byte[] remote = Play(coins: 9);
        Play(coins: 4);
        using (var game = new SavedGame(Folder, remote: new MemoryStore(remote, lists: false)).Begin())
        {
            // The castle that is replaced is further on, and this session has saved it in both ways.
            game.Book(SavedGame.Experience, 500).Execute(new ProgressStartAdoptionNotification());
            game.Save();
            game.Execute(new ProgressRestoreRemoteNotification());
            game.Manager.Flush(ProgressSource.Local, TimeSpan.FromSeconds(10));
            Assert.That(() => game.RestoreStatus, Is.EqualTo(ProgressStatus.Completed).After(5000, 10));
        }

        Assert.That(Directory.GetFiles(Path.Combine(Folder, "backup", "before-restore")), Is.Not.Empty);
        using var next = new SavedGame(Folder).Begin();
        Assert.That(next.Stock(SavedGame.Coins), Is.EqualTo(9));
    }

    [Test]
    public void WithoutARestoredSaveTheGameGoesOnAndSaves([Values] bool damaged)
    {
        byte[] remote = Play(coins: 9);
        remote[remote.Length / 2] ^= 1;
        using (var game = new SavedGame(Folder, remote: new MemoryStore(damaged ? remote : null, lists: false)).Begin())
        {
            game.Execute(new ProgressRestoreRemoteNotification());
            Assert.That(() => game.RestoreStatus, Is.EqualTo(ProgressStatus.Failed).After(5000, 10));
            game.Book(SavedGame.Coins, 2).Save();
        }

        using var next = new SavedGame(Folder).Begin();
        Assert.That(next.Stock(SavedGame.Coins), Is.EqualTo(11));
    }

    private byte[] Play(int coins)
    {
        foreach (string file in Directory.GetFiles(Folder))
            File.Delete(file);
        using var game = new SavedGame(Folder);
        game.Load();
        game.Book(SavedGame.Coins, coins).Execute(new ProgressStartAdoptionNotification());
        game.Manager.Flush(ProgressSource.Local, TimeSpan.FromSeconds(10));
        return File.ReadAllBytes(FileOf(6));
    }

    private int? SecondsUntilSave(ProgressObserverRunner runner)
    {
        for (int second = 0; second <= 60; second++, clock.Now += TimeSpan.FromSeconds(1))
        {
            if (runner.CheckScoreAndReset(out _))
                return second;
        }

        return null;
    }

    private sealed class Clock : TimeProvider
    {
        public TimeSpan Now { get; set; }

        public override long TimestampFrequency => TimeSpan.TicksPerSecond;

        public override long GetTimestamp() => Now.Ticks;
    }
}
