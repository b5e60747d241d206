namespace Tormelin.Tests;

public sealed class HudTest
{
    [Test]
    public void CoinsAreCountedAsTheyArriveWhileMoreAreOnTheirWay()
    {
        using var game = HeadlessGame.Start();
        game.Run(0.1);
        var counter = SceneObject.Find("hud_base(Clone)/AnchorTopLeft/softcurrency")!.GetBelow<UiLabel>()!;
        string before = counter.Text;
        for (int i = 0; i < 5; i++)
        {
            game.Execute(new PlayerBookNotification { DefinitionId = KnownIds.SoftCurrency, Amount = 10 });
            game.Run(0.4);
        }

        Assert.That(counter.Text, Is.Not.EqualTo(before));
    }

    [TestCase("shop/button", ShopPages.Overview)]
    [TestCase("softcurrency/add", ShopPages.Shelf)]
    public void ButtonOpensItsWindow(string button, string window)
    {
        using var game = HeadlessGame.Start();
        ShopPages.UnlockSupplies(game);
        game.Window("hud_base").Click(button);
        game.Window(window);
    }

    [Test]
    public void CollectAllHarvestsAndRepairsNothing()
    {
        using var game = HeadlessGame.Start(new GameSetup { Day = 10 });
        game.Skip(TimeSpan.FromDays(3));
        game.Run(2);
        var buildings = game.World.Roots.GetSnapshot().OfType<TileObjectItem>().ToList();
        var broken = buildings.FindAll(building => building.ViewState == TileObjectViewState.WaitForRepair);
        var ripe = buildings.FindAll(building => building.ViewState == TileObjectViewState.WaitForHarvestFull);
        long coins = game.Stock("coins");

        game.Window("hud_base").Click("collect/button");
        game.Run(0.2);

        Assert.That(ripe, Is.Not.Empty);
        Assert.That(game.Stock("coins"), Is.GreaterThan(coins));
        Assert.That(broken.Select(building => building.ViewState), Is.All.EqualTo(TileObjectViewState.WaitForRepair));
    }

    [Test]
    public void SaveExplainsItselfOnceAndWritesTheCastle()
    {
        using var game = HeadlessGame.Start();
        var saves = game.Listen<ProgressSavedNotification>();
        game.Window("hud_base").Click("save");
        game.Window("popup_prompt_generic_cancel_no_icon").Click("ok");
        game.RunUntil(() => saves.Count > 0);

        saves.Clear();
        game.Give("coins");
        game.Window("hud_base").Click("save");
        game.RunUntil(() => saves.Count > 0);
        Assert.That(game.OpenWindows, Is.EqualTo(["hud_base"]));
    }
}
