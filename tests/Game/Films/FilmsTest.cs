using static Tormelin.Tests.FilmPages;

namespace Tormelin.Tests;

public sealed class FilmsTest
{
    private const string Hint = "popup_prompt_generic_cancel_no_icon", Shelf = "popup_shop_market_category";
    private const string Earned = "Congratulations! You’ve earned 1 Gem.", Nothing = "Nothing to see right now. Please try again later.";
    private const string OnlySponsorPay = "[plugins]\nironsource.enabled = no\nsponsorpay.enabled = yes";
    private const string OnlyTapjoy = "[plugins]\nironsource.enabled = no\ntapjoy.enabled = yes";

    [TestCase("")]
    [TestCase(OnlySponsorPay)]
    public void TheButtonPaysAGemForEachOfThreeWholeFilmsADay(string configuration)
    {
        using var game = HeadlessGame.Start(new GameSetup { Configuration = configuration });
        Pass(game, 6);
        Assert.That(game.IsOpen(Button), Is.False, "below level 4");
        OpenCinema(game);
        long gems = game.Stock("gems");

        game.Window(Button).Click("button");
        game.Window(Film);
        Pass(game, 8);
        game.Press(Keys.Escape);
        game.Run(0.3);
        Assert.That((game.IsOpen(Film), game.IsOpen("popup_prompt_exit_game"), game.Stock("gems")), Is.EqualTo((false, false, gems)));

        for (int film = 1; film <= 3; film++)
        {
            game.Window(Button).Click("button");
            Watch(game);
            Assert.That((game.Stock("gems"), Dialogs.LatestToast), Is.EqualTo((gems + film, Earned)));
        }

        Assert.That(game.IsOpen(Button), Is.False);
        game.Restart();
        Pass(game, 6);
        Assert.That((game.IsOpen(Button), game.Stock("gems")), Is.EqualTo((false, gems + 3)));
        game.Restart(TimeSpan.FromDays(1));
        game.Window(Button);
    }

    [TestCase("", "errands", true)]
    [TestCase(OnlySponsorPay, "errands", true)]
    [TestCase(OnlyTapjoy, "more_errands", false)]
    public void TheMatineeOfTheShopPaysThreeTimesAndIsExplainedOnce(string configuration, string offer, bool isExplained)
    {
        using var game = HeadlessGame.Start(new GameSetup { Configuration = configuration });
        ShopPages.OpenShelf(game, "supplies");
        Assert.That(Matinees(), Is.Empty, "below level 4");
        game.CloseWindows();
        OpenCinema(game);
        long gems = game.Stock("gems");
        ShopPages.OpenShelf(game, "supplies");
        Assert.That(Matinees().Single().Get<IOfferContent>().OfferItem!.Definition, Is.SameAs(game.Definition<OfferDefinition>(offer)));

        for (int film = 1; film <= 3; film++)
        {
            Matinees().Single().Click();
            Watch(game);
            Assert.That((game.Stock("gems"), game.IsOpen(Hint)), Is.EqualTo((gems + film, isExplained && film == 1)));
            if (game.IsOpen(Hint))
                game.Window(Hint).Click("ok");
        }

        Matinees().Single().Click();
        game.Run(0.3);
        Assert.That((game.IsOpen(Film), Dialogs.LatestToast, game.Stock("gems")), Is.EqualTo((false, Nothing, gems + 3)));
        Assert.That(game.Stock("errand_counter"), Is.EqualTo(isExplained ? 4 : 0));

        List<WindowPart> Matinees() => game.Window(Shelf)["grid"].Rows.FindAll(row => row.Texts.Contains("Matinee"));
    }

    [Test]
    public void TheSideButtonsLeaveNoGap()
    {
        using var game = HeadlessGame.Start(WithCinema);
        var top = game.Window("hud_video_ad")["button"].Point;
        OpenCinema(game);
        Assert.That(game.Window(Button)["button"].Point, Is.EqualTo(top));
        Assert.That(game.Window("hud_video_ad")["button"].Point.Y, Is.LessThan(top.Y));
    }

    [Test]
    public void AFilmWaitsForAPlayerWhoHasMinimisedTheGame()
    {
        using var game = HeadlessGame.Start();
        OpenCinema(game);
        long gems = game.Stock("gems");
        game.Window(Button).Click("button");
        game.Window(Film);
        game.Backend.Suspended = true;
        Pass(game, 15);
        game.Backend.Suspended = false;
        game.Run(0.3);
        Assert.That((game.IsOpen(Film), game.Stock("gems")), Is.EqualTo((true, gems)));
        Watch(game);
        Assert.That(game.Stock("gems"), Is.EqualTo(gems + 1));
    }

    [Test]
    public void OnlyRewardsOfItsPlacementAndAboveZeroArePaid()
    {
        using var game = HeadlessGame.Start();
        long gems = game.Stock("gems");
        foreach (var (amount, placement) in new[] { (7, "Elsewhere"), (0, "Game_Screen"), (-2, "Game_Screen"), (5, "Game_Screen") })
            game.Send(new AdvertisementRewardedVideoRewardedNotification { Reward = new(amount, null, placement) });
        game.Send(new AdvertisementOfferWallRewardedNotification { Reward = new(30, null, "Elsewhere") });
        game.Run(0.1);
        Assert.That((game.Stock("gems"), Dialogs.LatestToast), Is.EqualTo((gems + 35, "Congratulations! You’ve earned 30 Gems.")));
    }

    [Test]
    public void EveryGoodThatMayStarHasAPictureAndAHintAndEveryPlotPlays()
    {
        using var game = HeadlessGame.Start();
        var film = Assets.Get<SceneObject>($"UI/{Film}").Get<DialogueFilm>()!;
        var unfit = from good in DialogueFilm.Stars(game.Facade.DefinitionManager, film.Unfit)
                    let hint = $"{good.LocalizationTag}_hint"
                    where game.Game.I18nManager.GetText(hint) == hint || UiSkin.Find(good.Asset) == null
                    select good.Name;
        Assert.That(unfit, Is.Empty);

        HashSet<string?> played = [];
        foreach (string _ in film.Plots)
        {
            game.Execute(new AdvertisementShowRewardedVideoNotification());
            played.Add(game.Window(Film).Get<ClipPlayer>().Current);
            Watch(game);
        }

        Assert.That(played, Is.EquivalentTo(film.Plots));
    }

    [Test]
    public void TheCinemaPaysForTwoFilmsAndThenRests()
    {
        using var game = HeadlessGame.Start(WithCinema);
        long gems = game.Stock("gems");
        var cinema = OpenOverview(game, "not what was stored");
        cinema.Click("watch");
        game.Window(Film).Click("close");
        game.Run(0.3);
        Assert.That(Preferences.Get("_VAVS"), Is.EqualTo("{}"));

        cinema.Click("watch");
        Watch(game);
        Assert.That(cinema.Text("seen"), Is.EqualTo("Seen: 1 / 2"));
        cinema.Click("watch");
        var film = game.Window(Film);
        Pass(game, 5);
        film.Click("close");
        game.Run(0.3);
        Assert.That(Preferences.Get("_VAVS"), Is.EqualTo("""{"vo":2,"vs":2,"rp":150}"""));

        cinema.Click("take");
        game.Run(0.2);
        Assert.That((game.IsOpen(Cinema), game.Stock("gems")), Is.EqualTo((false, gems + 1)));
        Assert.That(Preferences.Get("_VAVS"), Does.Match("""^\{"vo":2,"rp":150,"ivft":\d+\}$"""));
        game.Window("hud_video_ad").Click("button");
        Assert.That(game.Window(Cinema).Text("time"), Does.StartWith("0:4"));

        // The film that was left halfway was one of the day's three.
        game.Skip(TimeSpan.FromSeconds(45));
        game.Window(Cinema).Click("watch");
        Watch(game);
        Assert.That(game.Window("popup_prompt_generic_alert_default").Texts, Does.Contain(Nothing));
    }

    [Test]
    public void TheCinemaRestsNoLongerBecauseTheClockWasAhead()
    {
        using var game = HeadlessGame.Start(WithCinema);
        Assert.That(OpenOverview(game, $"{{\"ivft\":{game.Now.AddYears(1).UtcTicks}}}").Has("watch"));
    }

    [Test]
    public void TheCinemaStaysShutInOtherCountriesAndOnlyOneServiceHasTheButton()
    {
        using var game = HeadlessGame.Start(new GameSetup { Configuration = "[plugins]\ngan.enabled = yes\nsponsorpay.enabled = yes" });
        var view = game.Game.Mvc.View;
        Assert.That(view.Mediator<VideoAdMediator>(), Is.Null);
        Assert.That(view.Mediator<SponsorPayMediator>(), Is.Null);
    }

    [Test]
    public void AFilmTakesAnHourOffABusyBuildingAfterOneHint()
    {
        using var game = HeadlessGame.Start(WithHurry);
        var nest = OpenBuildingSite(game);
        (long finish, long gems) = (nest.ConstructTimeFinish, game.Stock("gems"));

        game.Window(BuildingSite).Click("film");
        game.Window(Hint);
        game.Press(Keys.Escape);
        game.Window(BuildingSite).Click("film");
        game.Window(Hint).Click("ok");
        Watch(game);
        game.Window(BuildingSite).Click("film");
        game.Window(Film).Click("close");
        game.Run(0.3);
        Assert.That((finish - nest.ConstructTimeFinish, game.Stock("clip_counter")), Is.EqualTo((TimeSpan.TicksPerHour, 1)));
        Assert.That(game.Stock("gems"), Is.EqualTo(gems));
    }
}
