namespace Tormelin.Tests;

/// <summary>The castle that a player leaves is the one he finds.</summary>
public sealed class SavesTest
{
    [Test]
    public void AnOrderlyEndSaves()
    {
        using var game = HeadlessGame.Start();
        Book(game, KnownIds.SoftCurrency, 1234);
        string left = Describe(game.World);
        game.Restart();
        Assert.That(Describe(game.World), Is.EqualTo(left));
    }

    [Test]
    public void AMinimisedGameIsSavedBeforeItIsForgotten()
    {
        using var game = HeadlessGame.Start();
        Book(game, KnownIds.Experience, 7);
        string left = Describe(game.World);
        game.Backend.Suspended = true;
        game.Run(0.1);
        string noted = $"\"_settings_{(int)Setting.LastProgressSaved}\":\"{LastSave(game).Id}\"";
        Assert.That(File.ReadAllText(Path.Combine(game.Folder, "preferences.json")), Does.Contain(noted));

        // As if the process had been killed now.
        string copy = Directory.CreateDirectory(Path.Combine(game.Folder, "copy")).FullName;
        Directory.Move(Path.Combine(game.Folder, "progress"), Path.Combine(copy, "progress"));
        game.ExpectedErrors = [];
        game.Quit();
        using var next = HeadlessGame.Start(copy);
        Assert.That(Describe(next.World), Is.EqualTo(left));
    }

    /// <summary>Only what counts as played is never replaced by another computer's castle without a question.</summary>
    [Test]
    public void AllThatAPlayerChangesCountsAsPlayedButNoLook()
    {
        using var game = HeadlessGame.Start();
        game.Give("fountain01");
        StoreroomPages.Open(game);
        game.Window(StoreroomPages.Storeroom).Click("place");
        game.Window(PlacingPages.Buttons).Click("apply");
        Look(false, () => { });
        Look(true, () =>
        {
            PlacingPages.StartTool(game);
            game.Tap(game.Building("fountain01"));
            game.Window(PlacingPages.Buttons).Click("rotate");
            game.Window(PlacingPages.Buttons).Click("apply");
            game.Run(0.5);
        });

        void Look(bool counts, Action act)
        {
            game.Restart(TimeSpan.FromDays(1));
            string before = LastSave(game).History.ToString();
            game.Run(5);
            game.CloseWindows();
            act();
            game.Execute(new ProgressSaveNotification { ForceSave = true });
            Assert.That(LastSave(game).History.ToString() != before, Is.EqualTo(counts));
        }
    }

    [Test]
    public void ADamagedOrMissingSaveIsToldWhileTheGameGoesOn([Values] bool isMissing)
    {
        using var game = HeadlessGame.Start();
        Book(game, KnownIds.SoftCurrency, 1);
        game.Quit();
        string newest = Path.Combine(game.Folder, "progress", "006.ppf");
        if (isMissing)
            File.Delete(newest);
        else
            File.WriteAllText(newest, "Dear diary");

        using var next = HeadlessGame.Open(game.Folder);
        next.ExpectedErrors = [];
        next.RunUntil(() => next.Game.IsActive);
        Assert.That(Dialogs.IsOpen);
        Assert.That(next.ExpectedErrors, Has.Some.Contains("using fallback"));
    }

    [Test]
    public void WhoseCastleCannotBeSavedIsToldAndMayTryAgain()
    {
        using var game = HeadlessGame.Start();
        BreakDisk(game);
        Book(game, KnownIds.SoftCurrency, 1234);
        game.Execute(new ProgressSaveNotification());
        game.Run(0.1);
        Assert.That(Dialogs.IsOpen);

        MendDisk(game);
        game.Press(Keys.Enter);
        Assert.That(Dialogs.IsOpen, Is.False);
        string left = Describe(game.World);
        BreakDisk(game);
        game.Quit();

        MendDisk(game);
        game.ExpectedErrors = null;
        game.Restart();
        Assert.That(Describe(game.World), Is.EqualTo(left));
    }

    [Test]
    public void WhatIsLostAtTheEndIsNotHidden()
    {
        using var game = HeadlessGame.Start();
        BreakDisk(game);
        Book(game, KnownIds.SoftCurrency, 1234);
        game.Backend.Quit();
        game.Run(0.1);
        Assert.That(game.Backend.Notices, Has.One.Contains("could not be saved"));
    }

    private static ProgressMeta LastSave(HeadlessGame game) =>
        game.Game.Mvc.Model.RequireProxy<ProgressProxy>().ProgressManager.GetLatest(ProgressSource.Local)!;

    private static void BreakDisk(HeadlessGame game)
    {
        game.ExpectedErrors = [];
        game.Execute(new ProgressSaveNotification()); // nothing is being written afterwards
        Directory.Move(Path.Combine(game.Folder, "progress"), Path.Combine(game.Folder, "aside"));
        File.WriteAllText(Path.Combine(game.Folder, "progress"), "no folder");
    }

    private static void MendDisk(HeadlessGame game)
    {
        File.Delete(Path.Combine(game.Folder, "progress"));
        Directory.Move(Path.Combine(game.Folder, "aside"), Path.Combine(game.Folder, "progress"));
    }

    private static void Book(HeadlessGame game, uint definition, long amount) =>
        game.Execute(new PlayerBookNotification { DefinitionId = definition, Amount = amount });

    private static string Describe(ItemManager world) => string.Join('\n', world.Groups
        .Where(group => group.Persistence is not (ItemManager.PersistenceType.NotPersistent or ItemManager.PersistenceType.Root))
        .Select(group => $"{group.EntityType.Name}: {string.Join(' ', group.GetStrictStoreList().Select(Describe).Order())}"));

    private static string Describe(RootItem item) =>
        item is ResourceItem resource
            ? $"{item.Id}/{resource.StockAmount}"
            : item is TileObjectItem building ? $"{item.Id}@{building.PositionTileX},{building.PositionTileZ}" : $"{item.Id}";
}
