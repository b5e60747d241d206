/*
 * Tests the market from its window down to the setting in which its stalls are stored. Most tests
 * open the window through Choose, act on the first stall and compare stocks, labels and the stalls
 * that Read takes from the setting. To begin with particular stalls, a test writes their JSON into
 * the setting and restarts the game, which then has to load or replace them. Waiting times are
 * passed by skipping or shifting the clock.
 */
using static Tormelin.Tests.MarketPages;

namespace Tormelin.Tests;

public sealed class MarketTest
{
    private const string Lacking = "popup_prompt_deficiency";

    [Test]
    public void TheFirstStallSellsTimberOnceAndGetsANewMerchant()
    {
        using var game = HeadlessGame.Start();
        game.SetStock("level", 3);
        game.SetStock("coins", 30);
        game.Run(1.5);
        game.CloseWindows();
        Assert.That(OpenStalls(), Is.EqualTo([1]));
        long timber = game.Stock("timber");
        var icons = game.Listen<ScenicIngameIconOneShotItemNotification>();

        game.Tap(game.Building("market_place01"));
        var window = game.Window(Market);
        Assert.That(window["stalls"].Rows, Has.Count.EqualTo(3));
        Assert.That(Read(game).Skip(1).Select(stall => Goods(game, stall)), Is.All.EqualTo(KnownIds.Pearls));
        window["stalls"].Row("Bella Panna").Click();
        window.Click("chosen/buy");
        game.Run(1.5);

        // The stall costs 24 of the 30 coins and gives 10 timber. The 6 coins left pay for none of
        // the stalls, so none is shown open below.
        Assert.That((game.Stock("coins"), game.Stock("timber"), game.Stock("stall_counter")), Is.EqualTo((6, timber + 10, 1)));
        Assert.That(game.IsOpen(Market), Is.False);
        Assert.That(icons.Select(icon => icon.Asset), Does.Contain("Sprites/sprite_reward_jumping"));
        Assert.That(Read(game)[0].LocalizationTag, Is.Not.EqualTo("offer_market_place_cream01"));
        Assert.That(OpenStalls(), Is.Empty);

        // Pairs a level with the number of stalls it gives: three at level 4, six from level 9 on
        // and no more at 30. Only different tags count, so a merchant who stands at two stalls
        // fails the test.
        foreach (var (level, stalls) in new[] { (4, 3), (5, 4), (7, 5), (9, 6), (30, 6) })
        {
            game.SetStock("level", level);
            game.Run(0.1);
            Assert.That(Read(game).Select(stall => stall.LocalizationTag).Distinct().Count(), Is.EqualTo(stalls));
        }
    }

    [Test]
    public void AStallIsBoughtWholeOrNotAtAll()
    {
        // Two entries of the same offer make one stall, at 24 coins and 10 timber each. With 47
        // coins one is lacking, which the prompt shows as "1", and nothing may be taken, not even
        // for the first entry. With 48 both are bought.
        using var game = StartWith("""[{"idx":10,"it":[{"df":7886},{"df":7886}],"lt":"merchant_jory"}]""");
        game.SetStock("coins", 47);
        long timber = game.Stock("timber");
        var window = Choose(game);
        window.Click("chosen/buy");
        Assert.That(game.Window(Lacking).Texts, Does.Contain("1"));
        Assert.That((game.Stock("coins"), game.Stock("timber"), game.Stock("stall_counter")), Is.EqualTo((47, timber, 0)));

        game.Press(Keys.Escape);
        game.SetStock("coins", 48);
        game.Run(0.5);
        window.Click("chosen/buy");
        game.Run(0.1);
        Assert.That((game.Stock("coins"), game.Stock("timber"), game.Stock("stall_counter")), Is.EqualTo((0, timber + 20, 1)));
    }

    [Test]
    public void GoodsAndPricesExplainThemselves()
    {
        using var game = HeadlessGame.Start();
        var window = Choose(game);
        // The coin comes twice on purpose. Each round ends with the list scrolled to its last row,
        // and the prompt opened next must still begin at its first.
        foreach (var (button, name) in new[] { ("charges/icon", "Coin"), ("gains/info", "Timber"), ("charges/icon", "Coin") })
        {
            game.Run(0.5);
            window.Click(button);
            var prompt = game.Window("popup_prompt_info_resource");
            Assert.That(prompt.Texts, Has.Some.Contains(name).IgnoreCase);
            var sources = prompt["sources"].Rows;
            Assert.That(WindowCheck.Obstacle(sources[0].Object), Is.Null, "the list begins at its start");
            sources[^1].Hover();
            game.Press(Keys.Escape);
        }
    }

    [Test]
    public void ARenewedStallOpensAfterTenMinutesOrForAGem()
    {
        using var game = HeadlessGame.Start();
        game.SetStock("gems", 0);
        game.SetStock("coins", 0);
        var window = Choose(game);
        var stall = window["stalls"].Rows[0];
        window.Click("chosen/renew");
        game.Run(1);
        // About a second of the ten minutes has gone. The prefix allows 9:50 to 9:59, so a few
        // frames more or less do not matter.
        Assert.That(stall.Text("time"), Does.StartWith("9:5"));
        game.Skip(TimeSpan.FromMinutes(10));
        game.Run(0.5);
        // The wait is over, but with no coins the stall shows that they are lacking. It turns to
        // "ok" only when the stock is raised.
        Assert.That((stall.Has("waiting"), stall.Has("lacking")), Is.EqualTo((false, true)));
        game.SetStock("coins", 1000);
        game.Run(0.5);
        Assert.That(stall.Has("ok"));

        stall.Click();
        window.Click("chosen/renew");
        game.Run(0.5);
        stall.Click("hurry");
        game.Window(Lacking);
        game.Press(Keys.Escape);
        game.SetStock("gems", 2);
        game.Run(0.5);
        stall.Click("name");
        // Kept as a point on the screen, because the button may be gone after the first click. The
        // second click then lands on whatever has taken its place.
        var hurry = window["chosen/hurry"].Point;
        game.Click(hurry);
        game.Run(0.3);
        game.Click(hurry);
        game.Run(0.5);
        // One of 2 gems is spent and all 1000 coins remain, so the second click neither paid again
        // nor bought the goods.
        Assert.That((stall.Has("ok"), game.Stock("gems"), game.Stock("coins")), Is.EqualTo((true, 1, 1000)), "a double click buys nothing");
        game.Press(Keys.Escape);
        game.Run(0.2);
        Assert.That(game.IsOpen(Market), Is.False);
        game.Restart();
        Assert.That(Read(game)[0].DestructTimeFinish, Is.Zero, "what was paid for stays open");
    }

    [Test]
    public void StallsSurviveARestartAClockSetBackAndAWeek()
    {
        using var game = HeadlessGame.Start();
        Choose(game).Click("chosen/renew");
        game.Run(0.1);
        string[] before = Offers();
        // Each row gives the days by which the clock is shifted at a restart and whether the stall
        // still waits after it. The last row shows that a wait once over does not come back when
        // the clock is set back.
        foreach (var (days, waits) in new[] { (0, true), (-3, true), (7, false), (-7, false) })
        {
            game.Restart(TimeSpan.FromDays(days));
            game.Run(0.1);
            Assert.That(Offers(), Is.EqualTo(before));
            long finish = Read(game)[0].DestructTimeFinish;
            Assert.That(finish > 0, Is.EqualTo(waits));
            // With the clock three days back, the stored finish would lie three days and ten
            // minutes ahead. The wait left may still not exceed ten minutes.
            Assert.That(finish - game.World.CurrentTick, Is.AtMost(TimeSpan.FromMinutes(10).Ticks));
        }

        // Leaves out the finish time, which may change at a restart while merchants and goods may
        // not.
        string[] Offers() =>
            [.. Read(game).SelectMany(stall => stall.OfferEntities, (stall, it) => $"{stall.LocalizationTag} {it.DefinitionId}")];
    }

    [Test]
    public void AStallAboveThePlayersLevelIsRefilledForGood()
    {
        using var game = HeadlessGame.Start();
        // Looks up an offer that a new player can't have yet, rather than naming one, so the test
        // holds when the content changes.
        uint late = MarketPlaceStalls.GetOffers(game.World.Definitions).First(offer => !offer.FulfilsAllRequirements(game.World)).Id;
        RestartWith(game, $$"""[{"idx":10,"it":[{"df":{{late}}}]}]""");
        // Read looks at the setting, so this shows that the replacement was stored and not merely
        // shown.
        Assert.That(Read(game)[0].OfferEntities.Select(entity => entity.DefinitionId), Is.Not.Empty.And.No.Member(late));

        Choose(game);
        game.Send(new ScenicTileObjectEditEnableNotification());
        game.Run(0.2);
        Assert.That(game.IsOpen(Market), Is.False, "moving things closes the window");
    }

    [Test]
    public void AMarketThatIsUnlockedShowsItsGoodsAtOnce()
    {
        using var game = HeadlessGame.Start();
        game.SetStock("coins", 30);
        game.Run(1.5);
        var market = game.Building("market_place01");
        // The tutorial's tree comes first and shows no stall. The coins stay the same for both, so
        // the first stall opens through the change of tree alone.
        foreach (var (tree, stalls) in new (TileObjectCompositeBaseView, int[])[]
            { (new TutorialMarketPlaceBehaviour(), []), (new ScenicMarketPlaceBuildingBehaviour(), [1]) })
        {
            (tree.Mediator, tree.Item) = (Mediator(game), market);
            // The old behaviour has to go before the new one is registered for the same building.
            game.Send(new ScenicTileObjectUnregisterBehaviourNotification { TileObjectItem = market });
            game.Send(new ScenicTileObjectRegisterBehaviourNotification { TileObjectItem = market, Composite = tree.Composite });
            game.Run(0.3);
            Assert.That(OpenStalls(), Is.EqualTo(stalls));
        }
    }

    [Test]
    public void TheWindowFollowsStallsThatComeAndGo()
    {
        using var game = HeadlessGame.Start();
        var (all, shown) = (Mediator(game).OfferHolders, new List<ViewMarketPlaceOfferHolder>());
        using var component = new ScenicMarketPlaceViewComponent(game.Facade, Market);
        component.Load();
        component.Open();
        component.UpdateOffers(shown, refresh: true);
        var window = game.Window(Market);
        // The component was given this list by UpdateOffers, so the list is changed first and the
        // component told afterwards. Naming only the first offer must still bring rows for both.
        shown.AddRange(all);
        component.AddMarketOffer(all[0]);
        Assert.That(window["stalls"].Rows, Has.Count.EqualTo(2));

        component.SetSelectedMarketOffer(all[0], refresh: true);
        Assert.That(window.Has("chosen/nothing"), Is.False);
        component.HandleMarketOfferBought(all[0]);
        Assert.That(window.Has("chosen/nothing"));
        // Taken out of the shown list only. The other list keeps both offers, so its second entry
        // can still name the one that went.
        shown.RemoveAt(1);
        component.HandleMarketOfferRemoved(all[1]);
        Assert.That(window["stalls"].Rows, Has.Count.EqualTo(1));
    }

    [TestCase("""[{"idx":10,"it":[{"df":99999999}]}]""", 0)]
    [TestCase("""[{"idx":10,"it":[null]}]""", 1)]
    [TestCase("{}x", 1)]
    public void StallsThatCannotBeReadAreFilledAnew(string stored, int errors)
    {
        using var game = StartWith(stored);
        // Goods reads the first offer of each stall and throws if there is none or its definition
        // is unknown, so the count also proves that both stalls can be used. An unknown id is
        // replaced silently, while a null entry or broken JSON logs one error.
        Assert.That(Read(game).Select(stall => Goods(game, stall)).ToList(), Has.Count.EqualTo(2));
        Assert.That(game.ExpectedErrors, Has.Count.EqualTo(errors));
    }

    [Test]
    public void AnOfferGrowsWithEachLevelUpToItsLimit()
    {
        using var game = HeadlessGame.Start();
        // The counts run from 1 to 7 and stop there at level 11. Among the first three steps the
        // share falls, while the score rises by 1.5 each time.
        var steps = MarketPlaceStalls.GetSteps(game.World.Definitions.Offers[7886]!, level: 11).ToList();
        Assert.That(steps.Select(step => (int)step.Count), Is.EqualTo(Enumerable.Range(1, 7)));
        Assert.That(steps.Take(3).Select(step => step.Share), Is.EqualTo(new[] { 1, 0.756, 0.69907 }).Within(1e-5));
        Assert.That(steps.Take(3).Select(step => step.Score), Is.EqualTo(new[] { 46.5, 48, 49.5 }).Within(1e-5));
    }

    private static ScenicMarketPlaceMediator Mediator(HeadlessGame game) => game.Game.Mvc.View.Mediator<ScenicMarketPlaceMediator>()!;

    private static HeadlessGame StartWith(string stored)
    {
        var game = HeadlessGame.Start();
        // Set before the restart, because an error logged while the stalls are read would
        // otherwise fail the test at the next frame.
        game.ExpectedErrors = [];
        RestartWith(game, stored);
        return game;
    }

    private static void RestartWith(HeadlessGame game, string stored)
    {
        game.Facade.SettingManager.SetValue(Setting.MarketPlaceOffers, stored);
        // The save holds the setting too. If all else has been saved by now, the end of the game would not write it again.
        game.Execute(new ProgressPushScoreNotification { Weight = ProgressScoreWeight.Normal });
        game.Restart();
    }

    /// <summary>
    /// Opens the market without a tap on its building and selects the first stall, so that callers
    /// can go on with the buttons under "chosen".
    /// </summary>
    private static WindowPart Choose(HeadlessGame game)
    {
        game.Send(new ScenicOpenMarketPlaceNotification());
        var window = game.Window(Market);
        window["stalls"].Rows[0].Click();
        return window;
    }

    /// <summary>
    /// Makes a new storage for each call, so that it gives what the setting holds now and not what
    /// a window or mediator has in hand.
    /// </summary>
    private static List<ViewMarketPlaceOfferHolder> Read(HeadlessGame game) => new MarketPlaceStorage(game.Facade.SettingManager).Read();

    /// <summary>
    /// Judges a stall by its first offer alone and needs at least one.
    /// </summary>
    private static uint Goods(HeadlessGame game, ViewMarketPlaceOfferHolder stall) =>
        game.World.Definitions.Offers[stall.OfferEntities[0].DefinitionId]!.OfferedDefinitionId;

    /// <summary>
    /// Looks at the scene anew each time it is enumerated. Stalls count from 1 here, but from 0 in
    /// the window's rows and in Read.
    /// </summary>
    private static IEnumerable<int> OpenStalls() =>
        Enumerable.Range(1, 6).Where(stall => SceneObject.Find($"market_place01_stall{stall}") is { Active: true });
}
