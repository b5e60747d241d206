/*
 * Plays a headless game and compares what the HUD shows with what the player owns. Each test
 * starts its own game, brings about a harvest, a gift or a click, runs some frames and then reads
 * labels, stocks or open windows. Game time passes only in frames that the test runs, so the
 * seconds between an action and a reading are part of what is checked. Windows that may have come
 * up after skipped hours are closed before buildings are tapped.
 */
namespace Tormelin.Tests;

public sealed class HudTest
{
    [Test]
    public void CoinsAreCountedWhenTheyArriveAndAtOnceWhereNoneFly()
    {
        using var game = HeadlessGame.Start();
        var homes = Enumerable.Range(0, 2).Select(_ => TileObjectPages.Stand(game, "cottage01")).ToList();
        game.Skip(TimeSpan.FromHours(3));
        game.Run(2);
        game.CloseWindows();
        var counter = game.Window("hud_base").Get<UiLabel>("softcurrency");
        string before = counter.Text;
        game.Tap(homes[0]);
        game.Run(0.5);
        Assert.That(counter.Text, Is.EqualTo(before));
        // More that are on their way do not hold up the first.
        game.Tap(homes[1]);
        // A tap takes two frames, so the first harvest is now about 0.97 s old and the second
        // about 0.43 s. The first had not been counted at 0.53 s, so a change here is its doing
        // and not the second's.
        game.Run(0.4);
        Assert.That(counter.Text, Is.Not.EqualTo(before));

        // Lets the second harvest arrive, or its coins could pass for the gift's. The gift must
        // then show within 0.3 s, when harvested coins would still be on their way.
        game.Run(2);
        before = counter.Text;
        game.Give("coins", 100);
        game.Run(0.3);
        Assert.That(counter.Text, Is.Not.EqualTo(before));
    }

    [Test]
    public void CountersWaitOnlyAtSumsThatThePlayerHad()
    {
        using var game = HeadlessGame.Start();
        game.SetStock("coins", 500);
        game.Run(2);
        var counter = game.Window("hud_base").Get<UiLabel>("softcurrency");
        game.Give("coins", 100);
        // Stops at the first frame in which the label has left 500, so the second gift comes while
        // the first is only just being counted.
        game.RunUntil(() => counter.Text is not "500");
        game.Give("coins", 100);
        game.Run(0.1);
        // 600 is what the player had between the gifts. A label that halts at a sum in between,
        // such as 650, fails here.
        Assert.That(counter.Text, Is.EqualTo("600"));
        game.Run(2);
        Assert.That(counter.Text, Is.EqualTo("700"));
    }

    [Test]
    public void AGemIsCountedWhenItLeavesTheLawnAndCoinsAfterAWindowWhenTheyArrive()
    {
        using var game = TileObjectPages.Rich(HeadlessGame.Start());
        var (clover, home) = (TileObjectPages.Stand(game, "clover01"), TileObjectPages.Stand(game, "cottage01"));
        game.Skip(TimeSpan.FromHours(21));
        game.Run(2);
        game.CloseWindows();
        var (coins, gems) = (Counter("softcurrency"), Counter("hardcurrency"));
        string before = gems.Text;
        game.Tap(clover);
        // The gem must still be uncounted 2 s after the tap and counted 4 s later, so both waits
        // matter.
        game.Run(2);
        Assert.That(gems.Text, Is.EqualTo(before));
        game.Run(4);
        Assert.That(gems.Text, Is.Not.EqualTo(before));

        game.Tap(home);
        game.Run(0.1);
        game.Window("hud_base").Click("shop/button");
        game.Window(ShopPages.Overview);
        game.CloseWindows();
        // Read again after the shop has closed, since the first harvest has to be in this text
        // already. If it came in later, the comparison below would fail.
        before = coins.Text;
        // The house was harvested just now and needs the hours to be ripe for a second tap.
        game.Skip(TimeSpan.FromHours(21));
        game.Tap(home);
        game.Run(0.5);
        Assert.That(coins.Text, Is.EqualTo(before));

        UiLabel Counter(string name) => game.Window("hud_base").Get<UiLabel>(name);
    }

    [Test]
    public void TheBarOfANewLevelBeginsWithItsStar()
    {
        using var game = HeadlessGame.Start();
        var hud = game.Window("hud_base");
        HashSet<(string, string)> seen = [];
        for (int i = 0; i < 240; i++)
        {
            // The second reward reaches the level while the first is still on its way.
            if (i is 10 or 40)
                game.Give("xp", i == 10 ? 1 : 30);
            game.Step(1 / 60f);
            // Collects the pairs of level and experience needed, read after every frame for 4 s.
            // Two are right: level 1 with 25 and level 2 with 55. A frame that shows the new level
            // with the old bar, or the reverse, adds a third.
            seen.Add((hud.Text("level/label"), hud.Text("experience/label").Split('/')[^1]));
        }

        Assert.That(seen, Has.Count.EqualTo(2));
    }

    [Test]
    public void ANewLevelBeginsWhenTheExperienceForItArrives()
    {
        using var game = HeadlessGame.Start();
        var home = TileObjectPages.Stand(game, "cottage01");
        game.Skip(TimeSpan.FromHours(3));
        // Set after the building and the skipped hours, so that nothing they add moves it from 24,
        // one short of the 25 for level 2.
        game.SetStock("xp", 24);
        game.Run(2);
        game.CloseWindows();
        var hud = game.Window("hud_base");
        game.Tap(home);
        game.RunUntil(() => game.Stock("level") == 2);
        // The stock is at level 2 already, while the HUD must keep the old level and bar for this
        // half second and change both within the next 0.3 s.
        game.Run(0.5);
        Assert.That((hud.Text("level/label"), hud.Text("experience/label")), Is.EqualTo(("1", "24 / 25")));
        game.Run(0.3);
        Assert.That((hud.Text("level/label"), hud.Text("experience/label")), Is.EqualTo(("2", "0 / 55")));
    }

    [TestCase("shop/button", ShopPages.Overview)]
    [TestCase("softcurrency/add", ShopPages.Shelf)]
    [TestCase("hardcurrency/add", ShopPages.Shelf)]
    [TestCase("awards/button", "popup_achievements")]
    [TestCase("storeroom/button", StoreroomPages.Storeroom)]
    public void ButtonOpensItsWindow(string button, string window)
    {
        using var game = HeadlessGame.Start();
        ShopPages.UnlockSupplies(game);
        game.Window("hud_base").Click(button);
        game.Window(window);
        // One press has to leave the HUD alone, so a button that opens two windows fails too.
        game.Press(Keys.Escape);
        game.Run(0.2);
        Assert.That(game.OpenWindows, Is.EqualTo(["hud_base"]));
    }

    [Test]
    public void CollectAllHarvestsAndRepairsNothing()
    {
        using var game = HeadlessGame.Start();
        var broken = TileObjectPages.Break(game);
        TileObjectPages.Stand(game, "cottage01");
        game.Skip(TimeSpan.FromHours(3));
        game.Run(2);
        // Listed before the click, because the harvest changes the states. It proves below that
        // there was something to collect.
        var ripe = game.World.TileObjects.GetSnapshot().Where(item => item.ViewState == TileObjectViewState.WaitForHarvestFull).ToList();
        game.CloseWindows();
        long coins = game.Stock("coins");

        game.Window("hud_base").Click("collect/button");
        game.Run(0.2);

        Assert.That(ripe, Is.Not.Empty);
        Assert.That(game.Stock("coins"), Is.GreaterThan(coins));
        Assert.That(broken.ViewState, Is.EqualTo(TileObjectViewState.WaitForRepair));
    }

    [Test]
    public void OnlyPagesAreOpenedAndTheScreenAnswersAfterThem()
    {
        using var game = HeadlessGame.Start();
        var opened = game.Listen<ScenicWebViewOpenAddressNotification>();
        // Goes past the buttons straight to the mediator, with an address that is no page. No
        // notification to open it may go out.
        game.Game.Mvc.View.Mediator<ScenicHudMainMediator>()!.OpenWeb("file:///etc/passwd");
        game.Run(0.1);
        Assert.That(opened, Is.Empty);

        game.Window("hud_base").Click("help");
        game.RunUntil(() => game.IsOpen(OptionsPages.Reader));
        game.Run(0.5);
        game.Press(Keys.Escape);
        // The click fails if anything left over from the reader still lies above the button.
        game.Window("hud_base").Click("shop/button");
        game.Window(ShopPages.Overview);
    }

    [Test]
    public void SaveExplainsItselfOnceAndWritesTheCastle()
    {
        using var game = HeadlessGame.Start();
        var saves = game.Listen<ProgressSavedNotification>();
        game.Window("hud_base").Click("save");
        game.Window("popup_prompt_generic_cancel_no_icon").Click("ok");
        game.RunUntil(() => saves.Count > 0);

        // Without this the wait below would end at once on the first save. The second click must
        // save with no prompt to confirm.
        saves.Clear();
        game.Give("coins");
        game.Window("hud_base").Click("save");
        game.RunUntil(() => saves.Count > 0);
        Assert.That(game.OpenWindows, Is.EqualTo(["hud_base"]));
    }
}
