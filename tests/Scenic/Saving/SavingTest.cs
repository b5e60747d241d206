/*
 * Saves a world, starts a second SavedGame over the same folder and compares what comes back. The
 * first game is disposed before the second one begins, so nothing is shared but the files. Other
 * tests look at the folder itself to check how generations, copies and partial saves are laid out,
 * or check that a save is refused or its settings are written later.
 */
using Common.Logging;

namespace Vorn.Scenic.Tests;

/// <summary>What is saved comes back, whatever happens to the world between two saves.</summary>
internal sealed class SavingTest : SaveFolderFixture
{
    [Test]
    public void TheWorldSurvivesARestart()
    {
        using (var game = new SavedGame(Folder).Begin())
        {
            game.Book(SavedGame.Coins, 70).Book(SavedGame.Farm).Book(SavedGame.Farm).Book(400);
            // The values are chosen for their encoding: a negative position, and below a false and
            // a zero that must not be mistaken for members never set.
            var farm = game.World.HarvestBuildings.First!;
            (farm.PositionTileX, farm.Rotation, farm.ProduceTimeStart) = (-4, 3, 638_000_000_000_000_000);
            var quest = game.World.Quests.First!;
            (quest.QuestResult, quest.QuestTimeFinish) = (false, 0);
            quest.FinishedTaskIds.Add(7);
            game.Settings.SetValue(Setting.ContactId, "K7M2QX");
            game.Save();
        }

        using var next = new SavedGame(Folder).Begin();
        Assert.That(next.Stock(SavedGame.Coins), Is.EqualTo(70));
        Assert.That(next.World.HarvestBuildings.GetSnapshot().Length, Is.EqualTo(2));
        var loadedFarm = next.World.HarvestBuildings.First!;
        // The finish time was never set and comes back as long.MinValue, unlike the quest's time,
        // which was set to 0 and stays 0.
        Assert.That(
            (loadedFarm.PositionTileX, loadedFarm.Rotation, loadedFarm.ProduceTimeStart, loadedFarm.ProduceTimeFinish),
            Is.EqualTo((-4, 3, 638_000_000_000_000_000, long.MinValue)));
        var loadedQuest = next.World.Quests.First!;
        Assert.That((loadedQuest.QuestResult, loadedQuest.QuestTimeFinish), Is.EqualTo((false, 0)));
        Assert.That(loadedQuest.FinishedTaskIds, Is.EqualTo([7]));
        // Settings that came with the save take effect only when the queue is flushed.
        next.Settings.FlushQueue();
        Assert.That(next.Settings.GetValue(Setting.ContactId), Is.EqualTo("K7M2QX"));
        Assert.That(next.Prompts, Is.Empty);
    }

    [Test]
    public void NoFrameWaitsForTheDiskAfterAnAutosave()
    {
        using var game = new SavedGame(Folder).Begin();
        bool isWritten = false;
        game.Settings.AfterSave += _ => isWritten = true;
        game.Book(SavedGame.Coins).Save();
        game.Settings.FlushQueue(); // as each frame does
        // The time of the save is already known in memory, but the flush must not have written the
        // settings to disk yet.
        Assert.That((isWritten, game.Settings.IsDefault(Setting.LastProgressSaved)), Is.EqualTo((false, false)));
    }

    [Test]
    public void ASoldBuildingStaysAwayThoughItChangedBefore()
    {
        using (var game = new SavedGame(Folder).Begin())
            game.Book(SavedGame.Farm).Book(SavedGame.Farm).Save();
        using (var game = new SavedGame(Folder).Begin())
        {
            var sold = game.World.HarvestBuildings.First!;
            // The building is changed before and after its removal. Neither change may put it back
            // among the items to save, or it would return at the next start.
            sold.PositionTileX = 9;
            game.Player.Remove(sold);
            sold.PositionTileX = 10; // somebody still holds it
            game.Player.Commit();
            game.Save();
        }

        using var next = new SavedGame(Folder).Begin();
        Assert.That(next.World.HarvestBuildings.GetSnapshot().Length, Is.EqualTo(1));
    }

    [Test]
    public void WhatWasNotCommittedAtTheFullSaveIsNotForgotten()
    {
        using (var game = new SavedGame(Folder))
        {
            game.Load();
            // Created directly in the world and not committed, so the change is still open when
            // the full save is taken. Begin cannot be used here, because it leaves no room between
            // loading and that save.
            game.World.Create<HarvestBuildingItem>(game.World.Definitions.Roots.Find(SavedGame.Farm)!);
            game.Execute(new ProgressStartAdoptionNotification());
            game.Save();
        }

        using var next = new SavedGame(Folder).Begin();
        Assert.That(next.World.HarvestBuildings.Count, Is.EqualTo(1));
    }

    /// <summary>Experience can be taken away, and a clock can be set back; neither makes an older save the better one.</summary>
    [Test]
    public void TheLastSaveCountsThoughExperienceFell()
    {
        using (var game = new SavedGame(Folder).Begin())
            game.Book(SavedGame.Experience, 50).Save();
        using (var game = new SavedGame(Folder).Begin())
        {
            // The last save now has the value 30 while older ones have 50. Picking the highest
            // value would bring back 50 experience and lose the coins.
            game.World.Resources.DecreaseStock((ResourceDefinition)game.World.Definitions.Roots.Find(SavedGame.Experience)!, 20);
            game.Book(SavedGame.Coins, 5).Save();
        }

        using var next = new SavedGame(Folder).Begin();
        Assert.That((next.Stock(SavedGame.Experience), next.Stock(SavedGame.Coins)), Is.EqualTo((30, 5)));
    }

    [Test]
    public void FourGenerationsAreKeptTwice()
    {
        using var game = new SavedGame(Folder).Begin();
        for (int save = 2; save <= 4; save++)
        {
            // Begin has written the first pair, so two files exist when save is 2, then four, then
            // six; the last round makes eight.
            Assert.That(Files.Count(), Is.EqualTo(save * 2 - 2));
            game.Execute(new ProgressStartAdoptionNotification());
            game.Manager.Flush(ProgressSource.Local, TimeSpan.FromSeconds(10));
        }

        // Pairs are filled from the back, 006 and 007 first, so the fourth full save lies in 000
        // and 001.
        var before = File.GetLastWriteTimeUtc(FileOf(0));
        game.Book(SavedGame.Coins).Save();
        Assert.That(Files, Is.EqualTo(Enumerable.Range(0, 8).Select(slot => $"{slot:000}.ppf")));
        Assert.That(File.GetLastWriteTimeUtc(FileOf(0)), Is.GreaterThan(before), "Changes join the newest copy.");
        // The twin was written before slot 0 and is not touched by partial saves, so it still
        // holds the plain full save.
        Assert.That(File.GetLastWriteTimeUtc(FileOf(1)), Is.LessThan(before), "Its twin stays.");
    }

    [Test]
    public void NothingIsSavedBeforeTheWorldIsLoaded()
    {
        using var game = new SavedGame(Folder);
        var log = new ErrorCollector();
        // Appenders are shared by all loggers, so this one is removed again before the assertions,
        // which could otherwise leave it behind.
        Log.RegisterAppenders(log);
        game.Book(SavedGame.Coins).Save();
        game.Save();
        Log.Logger.RemoveAppender(log);
        Assert.That(Files, Is.Empty);
        // Save is called twice, yet each text may appear in exactly one entry.
        Assert.That(log.Entries, Has.One.Contains("Progress:Adopt: ").And.One.Contains("to prevent data loss, Adopt() is ignored!"));
    }
}
