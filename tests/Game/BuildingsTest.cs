/*
 * Builds a cottage in a headless game and follows what is seen of it: the icon over the site, the
 * harvest, the windows and its removal. The tests wait for a state of the item first and then give
 * the view a moment before they ask IsShown what is on the screen. The game keeps its data in a
 * temporary folder.
 */
namespace Tormelin.Tests;

public sealed class BuildingsTest
{
    private const uint Cottage = 178;

    private readonly string folder = Directory.CreateTempSubdirectory("tormelin").FullName;

    /// <summary>
    /// Runs after the test has disposed of its game, so nothing of the game holds the folder any
    /// more.
    /// </summary>
    [TearDown]
    public void RemoveFolder() => Directory.Delete(folder, recursive: true);

    [Test]
    public void AHomeIsBuiltAndPaysOnceForEachHarvest()
    {
        using var game = HeadlessGame.Start(folder);
        var home = game.Build(Cottage, 10, -16);
        game.RunUntil(() => IsShown("icon_constructing01"));
        game.RunUntil(() => home.ViewState == TileObjectViewState.Producing);
        game.Run(0.1);
        Assert.That(IsShown("icon_constructing01"), Is.False);

        game.RunUntil(() => home.ViewState == TileObjectViewState.WaitForHarvestFull, seconds: 130);
        game.RunUntil(() => IsShown("icon_softcurrency_full01"));
        // Read just before the tap, so that the 9 coins are the gain of this harvest alone.
        long coins = game.World.Resources.GetStock(KnownIds.SoftCurrency);
        game.Tap(home);
        Assert.That(game.World.Resources.GetStock(KnownIds.SoftCurrency), Is.EqualTo(coins + 9), "the tap is answered in the next frame");
        game.RunUntil(() => IsShown("sprite_reward_jumping"));
        game.Run(0.1);
        Assert.That(IsShown("icon_softcurrency_full01"), Is.False);

        // Nothing is ready now, so the same tap pays nothing and opens the production window
        // instead.
        game.Tap(home);
        Assert.That(game.World.Resources.GetStock(KnownIds.SoftCurrency), Is.EqualTo(coins + 9), "nothing has grown yet");
        game.RunUntil(() => IsShown("popup_info_production(Clone)"));
        game.Run(0.5);
        game.Press(Keys.Escape);
        game.Run(0.1);
        Assert.That(IsShown("popup_info_production(Clone)"), Is.False);
        // Escape may close the window but not leave the game.
        Assert.That(game.Game.IsActive);
    }

    [Test]
    public void TheWindowOfABuildingSiteClosesWhenTheHouseIsReady()
    {
        using var game = HeadlessGame.Start(folder);
        var home = game.Build(Cottage, 10, -16);
        game.RunUntil(() => IsShown("icon_constructing01"));
        game.Run(0.5);
        game.Tap(home);
        game.RunUntil(() => IsShown("popup_info_construction(Clone)"));
        // The window stays open while the site finishes by itself; nobody closes it.
        game.RunUntil(() => home.ViewState != TileObjectViewState.Constructing);
        game.Run(0.1);
        Assert.That(IsShown("popup_info_construction(Clone)"), Is.False);
    }

    [Test]
    public void ABuildingThatGoesLeavesNothingBehind()
    {
        using var game = HeadlessGame.Start(folder);
        var home = game.Build(Cottage, 10, -16);
        game.RunUntil(() => IsShown("icon_constructing01"));
        game.Execute(new PlayfieldTileObjectSetViewStateNotification { TileObjectItem = home, ViewState = TileObjectViewState.Destructed });
        game.Run(0.2);
        Assert.That(IsShown("icon_constructing01"), Is.False);
        Assert.That(game.IsSeen(home), Is.False);
        // A building left in this stock would still belong to the playfield although it is out of
        // sight.
        Assert.That(game.World.Playfields.First!.PersistentStock, Has.No.Member(home));
    }

    /// <summary>
    /// An object that is missing and one that is inactive both count as not shown.
    /// </summary>
    private static bool IsShown(string name) => SceneObject.Find(name) is { Active: true };
}
