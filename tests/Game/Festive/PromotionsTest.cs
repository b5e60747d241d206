using static Tormelin.Tests.FestivePages;

namespace Tormelin.Tests;

public sealed class PromotionsTest
{
    private static readonly GameSetup WithBundle = new() { OffersBundle = true, KeepsGreetings = true };

    [Test]
    public void TheWelcomeBasketIsOfferedOnceInARunUntilItIsTaken()
    {
        using var game = HeadlessGame.Start();
        Assert.That(game.IsOpen(StarterPack), Is.False);
        ShopPages.UnlockSupplies(game);
        game.Window(StarterPack).Click("button");
        Assert.That(game.Window(ShopPages.Shelf)["grid"].Row("Welcome basket").Has("highlight"));
        game.CloseWindows();
        Assert.That(game.IsOpen(StarterPack), Is.False);

        game.Restart();
        game.Window(StarterPack);
        ShopPages.OpenShelf(game, "supplies");
        Take(game, "Welcome basket");
        Assert.That(game.IsOpen(StarterPack), Is.False);
        game.Restart();
        Assert.That(game.IsOpen(StarterPack), Is.False);
    }

    [Test]
    public void TheBundleIsThereForTwelveHoursPausesAndGoesWhenItIsTaken()
    {
        using var game = HeadlessGame.Start(WithBundle);
        Assert.That(State(), Is.EqualTo((false, 0, -1)), "below its level");
        game.SetStock("level", 5);
        game.Restart();
        Assert.That(game.IsOpen(Bundle), Is.False, "he sees his castle first");
        Assert.That(game.Window(Bundle).Text("time"), Does.StartWith("11:59:"));
        game.Press(Keys.Escape);
        Assert.That(game.OpenWindows, Is.EqualTo(["hud_base"]));

        game.Restart(TimeSpan.FromHours(7));
        Assert.That(game.Window(Bundle).Text("time"), Does.StartWith("4:59:"));
        game.Restart(TimeSpan.FromHours(5));
        Assert.That(State(), Is.EqualTo((false, 0, 0)));
        game.Restart(TimeSpan.FromDays(-365));
        Assert.That(State(), Is.EqualTo((true, 1, 1)), "The clock was ahead.");
        game.Restart(TimeSpan.FromHours(12.1));
        Assert.That(State(), Is.EqualTo((false, 0, 0)));
        game.Restart(TimeSpan.FromHours(47.9));
        Assert.That(State(), Is.EqualTo((false, 0, 0)));

        game.Restart(TimeSpan.FromHours(12.1));
        Assert.That(State(), Is.EqualTo((true, 1, 1)));
        game.Window(Bundle).Click("look");
        Take(game, "Picnic bundle");
        game.Restart();
        Assert.That((game.IsOpen(Bundle), game.Stock("apple")), Is.EqualTo((false, 10)));

        (bool IsShown, long Marks, int Stored) State()
        {
            game.Run(1.5);
            return (game.IsOpen(Bundle), game.Stock("bundle_mark"), Preferences.Get(PromotionBundle.CurrentStateKey, -1));
        }
    }

    [Test]
    public void TheNeighboursBasketGoesWhenItIsBoughtAndStaysAwayUntilNextApril()
    {
        var basket = Find("helping_basket");
        using var game = Start(basket.Name);
        ShopPages.Send(game, ViewEventAction.SelectItem, game.Offer("timber_bundle"));
        game.Window(ShopPages.Offer + "_resource").Click("buy");
        game.Run(0.5);
        game.CloseWindows();

        var window = Open(game, basket);
        Assert.That(window.Text("gain"), Does.Match(@"20\D+10\D+10\D+1$"), "all that is in it");
        window.Click("buy");
        game.Window(ShopPages.Offer + "_resource").Click("buy");
        game.Run(0.5);
        Assert.That((game.IsOpen(basket.Window), game.IsOpen(basket.Icon)), Is.EqualTo((false, false)));
        foreach (int hours in new[] { 24, -96 })
        {
            game.Restart(TimeSpan.FromHours(hours));
            game.Run(1.2);
            Assert.That((game.IsOpen(basket.Icon), game.Stock("repair_kit")), Is.EqualTo((false, 1)));
        }

        game.Restart(TimeSpan.FromDays(365));
        Open(game, basket);
    }

    [Test]
    public void AHappyHourEndsWithTheNextStartAndThenPausesForADayAtLeast()
    {
        using var game = HeadlessGame.Start();
        var sunday = game.Definition<CampaignDefinition>("quiet_sunday");
        Assert.That(Create().IsAvailable, Is.False);
        Grow(game);
        Assert.That(StartAfter(0)?.Expired, Is.EqualTo(game.World.CurrentTick + (3537 * TimeSpan.TicksPerSecond)));
        Assert.That(new[] { StartAfter(0.5), StartAfter(24) }, Is.All.Null);
        Assert.That(StartAfter(25), Is.Not.Null);

        PromotionHappyHour Create() => new(sunday.Id, game.Game.Mvc.View.Mediator<PromotionsMediator>()!);

        CampaignItem? StartAfter(double hours)
        {
            game.Skip(TimeSpan.FromHours(hours));
            Create().Start();
            return game.World.Campaigns.GetEntryByDefinition(sunday);
        }
    }

    [TestCase("stay", 0)]
    [TestCase("leave", 1)]
    public void ACrossPromotionComesWithItsNewsWhateverFailsBeforeIt(string button, int pages)
    {
        using var game = HeadlessGame.Start();
        Grow(game);
        var (news, mark) = (game.Definition<CampaignDefinition>("harvest_weekend"), game.Definition<ArtifactDefinition>("move_tool_used"));
        var opened = game.Listen<ScenicWebViewOpenAddressNotification>();
        game.Game.Mvc.View.RemoveMediator<PromotionsMediator>()!.Unload();
        var mediator = new PromotionsMediator(
            _ => new Failing(), parent => new PromotionCrossSkyreach(parent, news.Id, mark.Id, "sky reach", "https://store.example/app"));
        game.Game.Mvc.View.RegisterMediator(mediator);
        mediator.Load();
        game.ExpectedErrors = [];
        // Any window with two buttons will do, though it gets no picture. Each game reads its own definitions.
        news.Asset = "popup_prompt_exit_game";
        game.Unchecked.Add("picture");
        game.Give(news.Name);
        game.Window(news.Asset).Click(button);
        game.Run(0.5);
        Assert.That(opened.Select(page => page.Url), Is.EqualTo(Enumerable.Repeat("https://store.example/app?id=sky%20reach", pages)));
        Assert.That((game.IsOpen(news.Asset), game.World.Artifacts.GetEntriesByDefinition(mark, false).Length), Is.EqualTo((false, 1)));
        Assert.That(game.ExpectedErrors, Is.Not.Empty.And.All.Contains("out of order"));
        game.Window("hud_base").Click("shop/button");
        game.Window(ShopPages.Overview);
    }

    [Test]
    public void TheOptionsLeadToMoreGamesWhereTheBuildHasThem()
    {
        const string address = "https://games.example/more";
        // With a host the list of links is longest.
        using var host = new TestHost();
        using var game = HeadlessGame.Start(host.Setup($"[plugins]\ndravonet.enabled = yes\ndravonet.moregamesurl = \"{address}\""));
        var opened = game.Listen<ScenicWebViewOpenAddressNotification>();
        game.Send(new ScenicDefaultCustomEventNotification { Parameter = "dravonetmoregames" });
        game.Window("hud_base").Click("settings");
        game.Window("popup_setting_game").Click("more_games");
        game.Run(0.2);
        Assert.That(opened.Single().Url, Is.EqualTo(address));
    }

    [Test]
    public void TheAddressOfMoreGamesIsAskedForUntilThereIsOne()
    {
        using var game = HeadlessGame.Start();
        var opened = game.Listen<ScenicWebViewOpenAddressNotification>();
        var answers = new Queue<string?>([null, "", "https://games.example/more", "https://games.example/other"]);
        game.Game.Mvc.View.RegisterMediator(new DravonetMediator(() => answers.Dequeue() ?? throw new IOException("no answer")));
        game.ExpectedErrors = [];
        for (int press = 0; press < 4; press++)
            game.Send(new ScenicDefaultCustomEventNotification { Parameter = "DravonetMoreGames" });
        game.Run(0.2);
        Assert.That(opened.Select(page => page.Url), Is.EqualTo(Enumerable.Repeat("https://games.example/more", 2)));
        Assert.That(game.ExpectedErrors.Single(), Does.Contain("no answer"));
    }

    private static void Take(HeadlessGame game, string present)
    {
        game.Window(ShopPages.Shelf)["grid"].Row(present).Click();
        game.Window(ShopPages.Offer + "_present").Click("buy");
        game.Run(0.5);
    }

    private sealed class Failing : IPromotion
    {
        public event Action<IPromotion>? FinishedCallback;

        public bool IsAvailable => true;

        public void Start() => FinishedCallback?.Invoke(this);

        public void HandleNotification(IViewNotification notification) => throw new InvalidOperationException("out of order");

        public void Dispose()
        {
        }
    }
}
