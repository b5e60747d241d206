/*
 * Plays the well as a player would, with taps, drags, clicks and Escape in a headless game, and
 * checks stocks, camera and open windows. A typical test lets Start set day and coins, records
 * Stocks, spins, and then asks Gains what has changed beyond the changes it names. What remains
 * must be one entry of Promised, because the test does not fix which prize is drawn. Stocks has to
 * be read before the spin, since the amounts change before the prize is shown.
 */
using System.Numerics;
using static Tormelin.Tests.WellPages;

namespace Tormelin.Tests;

public sealed class WellTest
{
    private const string Alert = "popup_prompt_generic_alert_default", Lacking = "popup_prompt_deficiency";

    [Test]
    public void TheWellNamesItsLevelAndIgnoresTapsWhileThingsAreMoved()
    {
        using var game = HeadlessGame.Start();
        Assert.That(game.Game.Mvc.View.Mediator<FortuneWheelMediator>()!.IsBridgePresent(), "also below its level");
        Tap(game);
        Assert.That(game.Window(Alert).Texts, Does.Contain("From level 5"));
        Assert.That(OnPlayfield().CoinsAvailable!.Active, Is.False);

        // Level and coin are in order now, so if the second tap opens nothing, the reason is that
        // things are being moved.
        Prepare(game, day: 1, coins: 1);
        game.Window("hud_base").Click("move");
        game.Run(0.3);
        Tap(game);
        game.Run(1);
        Assert.That((game.IsOpen(Well), OnPlayfield().Object.Active), Is.EqualTo((false, true)));
    }

    [Test]
    public void ACoinInTheWaterBringsOnePrizeAndTheGiftOfTheDay()
    {
        using var game = Start(day: 6, coins: 1);
        // The view is moved aside first, so that the later comparison with before proves a real
        // way back.
        game.LookAt(OnPlayfield().Transform.Position + new Vector3(3, -2, 0));
        var before = View(game);
        game.Click(game.PointOf(OnPlayfield().Transform.Position));
        var window = AtRest(game);
        Assert.That(window.All("reached"), Has.Count.EqualTo(6));
        // The first prize of the list is expected at place 5, so places must not be taken for
        // positions in the list.
        Assert.That(window.Get<UiSprite>("prize5/icon").SpriteName, Is.EqualTo(Prizes(game)[0].Definition.GainDefinition!.Asset));
        Assert.That((game.IsOpen("hud_base"), window.Has("again")), Is.EqualTo((false, false)));
        Assert.That(Camera.Main!.Mask & Layers.Bit(Layers.Number("IngameIcon")), Is.Zero, "no bubbles among the prizes");

        var (near, home) = (View(game), window["coin"].Point);
        game.Wheel(-3);
        game.Drag(new Vector2(30, 300), new Vector2(200, 200));
        // Beside the water, and caught again on its way back.
        game.Drag(home, home + new Vector2(0, 24));
        // The coin's point is read afresh because the coin is still moving. This drop misses the
        // water too, so the coin must be home within 0.3 seconds and the stock still 1.
        game.Drag(window["coin"].Point, home + new Vector2(0, 150));
        game.Run(0.3);
        Assert.That(Vector2.Distance(window["coin"].Point, home), Is.LessThan(1));
        Assert.That((View(game), game.Stock("wheel_coin")), Is.EqualTo((near, 1)));

        var stocks = Stocks(game);
        Toss(game);
        window.Click("close");
        game.RunUntil(() => window["gains"].Rows.Count > 0, 5);
        // Day 6 gives a repair kit besides the prize. Naming it and the coin takes them out of the
        // result: the kit rises by 1, less the named 1 leaves 0, and zero entries are dropped. If
        // the prize were itself repair kits, its own amount would still be left over.
        var gains = Gains(game, stocks, ("wheel_coin", -1), ("repair_kit", 1));
        Assert.That(gains, Has.Count.EqualTo(1).And.SubsetOf(Promised(game)));
        Assert.That(window["gains"].Texts, Is.EqualTo([$"+{gains[0].Amount}", "+1"]));

        // The click was not lost.
        game.RunUntil(() => game.IsOpen("hud_base"), 6);
        Assert.That(View(game), Is.EqualTo(before));
        Assert.That(OnPlayfield().CoinsAvailable!.Active, Is.False);
        Assert.That(Open(game).Has("again") && !window.Has("coin") && window["gains"].Rows.Count == 0);
    }

    [Test]
    public void FurtherSpinsGetDearerAndADoubleClickBuysOne()
    {
        using var game = Start(day: 7, coins: 0);
        var window = Open(game);
        long tossed = Tossed();
        foreach (int price in new[] { 1, 2, 3, 4, 5, 5 })
        {
            // Nine gems above the price would also pay for the next spin, so buying twice would
            // show. At price 2, eleven gems would fall by 2 + 3, and Gains would report -3 gems as
            // an extra entry.
            game.SetStock("gems", price + 9);
            var stocks = Stocks(game);
            var point = window["again/buy"].Point;
            game.Click(point);
            game.Run(0.2);
            game.Click(point);
            Assert.That(Gains(game, stocks, ("gems", -price)), Has.Count.EqualTo(1).And.SubsetOf(Promised(game)));
            game.RunUntil(() => window["gains"].Rows.Count > 0, 6);
            game.RunUntil(() => window["gains"].Rows.Count == 0, 6);
        }

        // Quests ask for tossed coins.
        Assert.That(Tossed() - tossed, Is.EqualTo(6));
        // One gem short of the price, which stays at 5 from the fifth spin on.
        game.SetStock("gems", 4);
        var unchanged = Stocks(game);
        window.Click("again/buy");
        game.Window(Lacking);
        game.Press(Keys.Escape);
        game.Run(0.2);
        Assert.That(Gains(game, unchanged), Is.Empty);
        window.Click("close");
        game.RunUntil(() => game.IsOpen("hud_base"), 1);

        var before = View(game);
        Open(game);
        game.Game.Mvc.View.Mediator<ScenicHudMainMediator>()!.OpenShop("shop_market", null);
        game.Window("popup_shop_market_overview");
        Assert.That((game.IsOpen(Well), View(game)), Is.EqualTo((false, before)));

        // Counts what has been taken from the coin's stock in total, so a spin paid with gems must
        // pass through that stock too. A missing entry counts as 0.
        long Tossed() => game.World.Resources.GetEntryByDefinition(KnownIds.FortuneWheelCoin)?.StockTotalDecreasedAmount ?? 0;
    }

    [Test]
    public void EscapeLeadsOutAtOnceAndThePrizeJumpsOutOfTheWell()
    {
        using var game = Start(day: 1, coins: 0);
        Tap(game);
        game.Press(Keys.Escape);
        game.Run(1);
        Assert.That(game.OpenWindows, Has.None.StartsWith("popup"), "on the way there");

        var (before, stocks) = (View(game), Stocks(game));
        var icons = game.Listen<ScenicIngameIconOneShotNotification>();
        var window = Open(game);
        window.Click("again/buy");
        game.Run(0.2);
        Assert.That(window.Has("bought"));
        game.Press(Keys.Escape);
        Assert.That(game.IsOpen(Well), Is.False);
        game.Run(0.7);
        var jumped = (IEnumerable<RewardDefinition.RewardStruct>)icons.Single().Data!["items"]!;
        // The prize is already in the stocks, and the icons must name the same things and amounts.
        // No gift comes with this spin, so just the gems are named.
        Assert.That(Gains(game, stocks, ("gems", -1)), Is.EqualTo(jumped.Select(prize => (prize.Definition.Id, prize.TotalAmount))));
        Assert.That(View(game), Is.EqualTo(before));

        game.Run(4);
        Tap(game);
        game.RunUntil(() => game.IsOpen(Well));
        for (int i = 0; i < 30; i++)
        {
            game.Step(0.1f);
            Assert.That(window.Has("bought") || window["gains"].Rows.Count > 0, Is.False, "nothing is shown twice");
        }
    }

    [Test]
    public void APrizeWaitsForAWindowThatComesBetween()
    {
        using var game = Start(day: 2, coins: 1);
        var window = Open(game);
        Toss(game);
        const string Other = "popup_prompt_coming_soon";
        game.Send(new ScenicOpenPromptNotification(new ScenicPromptSimpleViewComponent(game.Facade, Other, "Icons/error")));
        game.Window(Other);
        game.Press(Keys.Escape);
        // The two rows are the prize and the gift of day 2.
        game.RunUntil(() => game.IsOpen(Well) && window["gains"].Rows.Count == 2, 8);
        window.Click("close");
        game.RunUntil(() => game.IsOpen("hud_base"), 6);
    }

    [Test]
    public void AGameThatEndsInTheFrameOfTheSpinKeepsThePrize()
    {
        using var game = Start(day: 2, coins: 1);
        var window = Open(game);
        var stocks = Stocks(game);
        // The event is raised directly, so that the game is not run between the spin and the
        // restart.
        window.Get<DialogueFortuneWheel>().OnEvent(new ViewEventArguments(ViewEventAction.Apply));
        game.Restart();
        game.Run(0.5);
        // Stocks are keyed by definition id, so numbers from before the restart can be compared
        // with the world loaded after it. The 40 coins are the gift of day 2.
        Assert.That(Gains(game, stocks, ("wheel_coin", -1), ("coins", 40)), Has.Count.EqualTo(1).And.SubsetOf(Promised(game)));
    }

    [Test]
    public void ASpinThatFollowsAnotherOfferInItsFrameGetsItsPrize()
    {
        using var game = Start(day: 2, coins: 0);
        var stocks = Stocks(game);
        // Both offers are executed without running the game between them. The first brings the
        // coin that the second spends, so the coin's stock ends where it began and is not named
        // among the expected changes.
        foreach (string offer in new[] { "wishing_well daily coin", "wishing_well spin" })
            game.Execute(new OfferExecuteNotification { OfferItem = game.Offer(offer), Owner = Demand(game) });
        game.Run(0.2);
        Assert.That(Gains(game, stocks, ("coins", 40)), Has.Count.EqualTo(1).And.SubsetOf(Promised(game)));
    }

    [Test]
    public void ASpinWithNothingToShowNeverLocksThePlayerIn()
    {
        using var game = Start(day: 0, coins: 0);
        var window = Open(game);
        // Stocks draws its ids from the current prizes and must therefore run before they are
        // dismissed.
        var stocks = Stocks(game);
        game.Execute(new PlayerDismissRewardsNotification { ParentItem = Demand(game) });
        window.Get<DialogueFortuneWheel>().OnEvent(new ViewEventArguments(ViewEventAction.Boost));
        Assert.That(Gains(game, stocks), Is.Empty, "a well without prizes takes nothing");

        // The one prize is now a coin for the well itself. The window must still close within
        // three seconds, and the coin won must count as available.
        game.Execute(new PlayerRewardsNotification
        {
            RewardDefinitions = [game.Definition<RewardDefinition>("gain 1 wheel_coin")],
            RewardType = RewardDefinition.RewardType.Upfront,
            ParentItem = Demand(game),
        });
        window.Click("again/buy");
        window.Click("close");
        game.RunUntil(() => game.IsOpen("hud_base"), 3);
        Assert.That((game.Stock("wheel_coin"), OnPlayfield().CoinsAvailable!.Active), Is.EqualTo((1, true)));
    }

    [Test]
    public void TheDaysSurviveARestartAClockSetBackAndAWeek()
    {
        using var game = Start(day: 3, coins: 0);
        var window = Open(game);
        game.Skip(TimeSpan.FromDays(1));
        game.Run(4);
        Assert.That((window.All("reached").Count, window.Has("coin")), Is.EqualTo((4, true)));
        Assert.That(
            Enumerable.Range(1, 8).Select(place => window.Get<UiSprite>($"prize{place}/icon").SpriteName),
            Is.EquivalentTo(Prizes(game).Select(prize => prize.Definition.GainDefinition!.Asset)));
        Toss(game);

        // Each row gives the days to shift by, then the expected day and coins. With the coin of
        // day 4 tossed, neither a plain restart nor two days back brings a new one, and two days
        // ahead merely undo the step back. A week later the count starts again at day 1 with one
        // coin.
        foreach (var (days, day, coins) in new[] { (0, 4, 0), (-2, 4, 0), (2, 4, 0), (7, 1, 1) })
        {
            game.Restart(TimeSpan.FromDays(days));
            game.Run(0.5);
            Assert.That(
                (game.Stock("wheel_meter"), game.Stock("wheel_coin"), OnPlayfield().CoinsAvailable!.Active),
                Is.EqualTo((day, coins, coins > 0)));
        }
    }

    [Test]
    public void TheQuestBringsTheFirstCoinAndEndsWithItsSpin()
    {
        using var game = HeadlessGame.Start(new GameSetup { Level = 5, TellsStory = true });
        game.SetStock("wheel_coin", 0);
        QuestPages.BeginAfter(game, "well", "apples");
        Assert.That((game.Stock("wheel_coin"), OnPlayfield().CoinsAvailable!.Active), Is.EqualTo((1, true)));

        var window = Open(game);
        Toss(game);
        game.RunUntil(() => window["gains"].Rows.Count > 0, 5);
        // The quest's closing talk must not cover the gains; it follows once Escape has closed the
        // well.
        Assert.That(game.OpenWindows, Is.EqualTo([Well]));
        game.Press(Keys.Escape);
        Assert.That(game.Window(QuestPages.Outro).Text("bubble"), Does.Contain("plop"));
    }

    [TestCase("tree02", 19, 1, false), TestCase("tree02", 19, 2, true), TestCase("fountain01", 16, 2, true)]
    public void TreesBeforeTheCloseUpAreNotDrawn(string name, int x, int z, bool isDrawn)
    {
        using var game = HeadlessGame.Start();
        // Filled by the callback, which has to run inside Execute because the item is used right
        // after it.
        TileObjectItem item = null!;
        game.Execute(new PlayerBookNotification
        {
            DefinitionId = game.Definition<TileObjectDefinition>(name).Id,
            Callback = booked => item = (TileObjectItem)booked[0],
        });
        (item.PositionTileX, item.PositionTileZ) = (x, z);
        // The tile is set before the display object is attached, since whether it is drawn depends
        // on that tile.
        var shown = new SceneObject("shown").Add<TileObjectDisplayObject>();
        game.Facade.RepresentationManager.AddItemRepresentation(item, shown);
        Assert.That(shown.Object.Active, Is.EqualTo(isDrawn));
    }

    private static HeadlessGame Start(int day, int coins)
    {
        var game = HeadlessGame.Start();
        Prepare(game, day, coins);
        return game;
    }

    private static void Toss(HeadlessGame game)
    {
        var window = game.Window(Well);
        game.Drag(window["coin"].Point, window["drop"].Point);
    }

    private static (Vector3, float) View(HeadlessGame game) =>
        (game.Facade.CameraManager.MainCamera.Position, game.Facade.CameraManager.MainCamera.OrthographicSize);

    private static DemandItem Demand(HeadlessGame game) => game.World.Demands.GetEntryByDefinition(KnownIds.FortuneWheel)!;

    private static List<RewardItem> Prizes(HeadlessGame game) => [.. Demand(game).GetLoanRewards()];

    private static List<(uint Id, long Amount)> Promised(HeadlessGame game) =>
        Prizes(game).ConvertAll(prize => (prize.Definition.GainDefinitionId, prize.GainedAmount));

    /// <summary>
    /// Distinct is needed because a prize may itself be one of the added resources, and
    /// ToDictionary throws on a repeated key. A resource that a test wants to see in Gains must be
    /// among these ids.
    /// </summary>
    private static Dictionary<uint, long> Stocks(HeadlessGame game) =>
        Promised(game).Select(prize => prize.Id).Concat([KnownIds.SoftCurrency, KnownIds.HardCurrency, KnownIds.FortuneWheelCoin])
            .Append(game.Definition<ResourceDefinition>("repair_kit").Id).Distinct().ToDictionary(id => id, game.World.Resources.GetStock);

    /// <summary>How the stocks have changed, apart from the changes that are named.</summary>
    private static List<(uint Id, long Amount)> Gains(
        HeadlessGame game, Dictionary<uint, long> before, params (string Name, long Amount)[] expected) =>
    [
        .. from stock in before
           let known = expected.Where(change => game.Definition<ResourceDefinition>(change.Name).Id == stock.Key)
           let gain = game.World.Resources.GetStock(stock.Key) - stock.Value - known.Sum(change => change.Amount)
           where gain != 0
           select (stock.Key, gain),
    ];
}
