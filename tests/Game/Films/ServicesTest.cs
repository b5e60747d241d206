using System.Collections;
using System.Reflection;
using static Vorn.Scenic.FyberAdFormat;

namespace Tormelin.Tests;

/// <summary>What the game's own kits never do: fail, answer twice, show something in between.</summary>
public sealed class ServicesTest
{
    private static readonly GameSetup withoutFilms = new() { Configuration = "[plugins]\nironsource.enabled = no" };

    [Test]
    public void JobsRunOneAtATimeAndNoKindWaitsTwice()
    {
        using var game = HeadlessGame.Start(withoutFilms);
        game.ExpectedErrors = [];
        var kit = new FakeKit();
        using var adapter = new ScenicAdvertisementSponsorPay("", null, "", kit);
        adapter.RequestInterstitialAds();
        adapter.Start();
        adapter.LaunchOfferWall();
        adapter.LaunchOfferWall();
        adapter.RequestCoinDelta(false);
        adapter.RequestCoinDelta(true);
        adapter.StartBrandEngage();
        adapter.RequestBrandEngageOffers();
        Assert.That(kit.TakeCalls(), Is.EqualTo("start, wall"));
        kit.FailRequest();
        kit.FailCurrency();
        kit.Pay(0, "");
        adapter.HandleBrandEngageRequestError("");
        adapter.LaunchOfferWall();
        kit.Offer(OfferWall);
        Assert.That(kit.TakeCalls(), Is.EqualTo("currency, currency with message, video, wall, show OfferWall"));
        game.Step();
        Assert.That(game.ExpectedErrors, Has.One.Contains("no line"));
    }

    [Test]
    public void AnErrorOfEachKindIsToldAndLetsTheNextJobRun()
    {
        var kit = new FakeKit();
        using var adapter = new ScenicAdvertisementSponsorPay("", null, "", kit);
        List<string> told = [];
        adapter.OfferWallResultReceived += text => told.Add($"wall {text}");
        adapter.InterstitialRequestErrorReceived += text => told.Add($"request {text}");
        adapter.InterstitialStatusErrorReceived += text => told.Add($"status {text}");
        adapter.Start();
        adapter.LaunchOfferWall();
        adapter.RequestInterstitialAds();
        adapter.HandleOfferWallError("a");
        adapter.HandleInterstitialRequestError("b");
        adapter.RequestInterstitialAds();
        adapter.ShowInterstitialAd();
        adapter.RequestCoinDelta(false);
        kit.Offer(Interstitial);
        adapter.HandleInterstitialStatusError("c");
        Assert.That(told, Is.EqualTo(["wall a", "request b", "status c"]));
        Assert.That(kit.TakeCalls(), Is.EqualTo("start, wall, interstitial, interstitial, show Interstitial, currency"));
    }

    [Test]
    public void AnInterstitialComesBeforeTheVideoAndEachTransactionIsPaidOnce()
    {
        using var game = HeadlessGame.Start(withoutFilms);
        var kit = new FakeKit();
        Join(game, new SponsorPayMediator("", "", game.Game.ViewUpdateHandler, kit));
        game.SetStock("level", 4);
        game.Send(new UserUpdateManagerEntryNotification { AffectedItemTypes = [typeof(CampaignFloatingItem)] });
        game.Run(0.2);
        kit.Offer(RewardedVideo);
        kit.Offer(Interstitial);
        game.Window(FilmPages.Button).Click("button");
        Assert.That(kit.TakeCalls(), Is.EqualTo("start, video, interstitial, show Interstitial"));
        kit.Finish(Interstitial);
        kit.Refuse(Interstitial);
        kit.Finish(RewardedVideo);
        Assert.That(kit.TakeCalls(), Is.EqualTo("interstitial, show RewardedVideo, currency with message"));

        long gems = game.Stock("gems");
        foreach (var (delta, transaction) in new[] { (2.5, "a"), (2.5, "a"), (0.4, "b") })
            kit.Pay(delta, transaction);
        Assert.That((game.Stock("gems"), game.Facade.SettingManager.GetValue(Setting.FyberLastTransactionId)), Is.EqualTo((gems + 3, "b")));
    }

    [Test]
    public void ABalanceIsBookedOnceAndOnlyAfterItWasSpent()
    {
        using var game = HeadlessGame.Start(withoutFilms);
        using var adapter = new ScenicAdvertisementTapjoy("", "", typeof(FakeKit));
        var kit = (FakeKit)adapter.PluginInstance!;
        Join(game, new TapjoyMediator(adapter));
        long gems = game.Stock("gems");
        kit.TellBalance(0);
        kit.TellBalance(40);
        kit.TellBalance(40);
        kit.FailSpend();
        kit.TellBalance(40);
        kit.FailSpend();
        Assert.That((kit.TakeCalls(), game.Stock("gems")), Is.EqualTo(("spend 40, balance, spend 40", gems)));
        kit.TellBalance(55);
        kit.ConfirmSpend();
        kit.ConfirmSpend();
        Assert.That(game.Stock("gems"), Is.EqualTo(gems + 55));
    }

    [Test]
    public void APluginsObjectLastsAsLongAsSomebodyUsesIt()
    {
        using var game = HeadlessGame.Start(withoutFilms);
        var manager = new ScenicPluginManager();
        var kit = manager.RegisterComponent<FakeKit>();
        Assert.That((manager.RegisterComponent<FakeKit>(), kit.Object.Name), Is.EqualTo((kit, nameof(FakeKit))));
        manager.UnregisterComponent<UiLabel>();
        manager.UnregisterComponent(kit);
        game.Step();
        Assert.That(kit.Exists);
        manager.UnregisterComponent<FakeKit>();

        int steps = 0;
        manager.Worker.Object.Destroy();
        game.Step();
        manager.StartStepper(Count());
        game.Run(0.1);
        Assert.That((kit.Exists, steps), Is.EqualTo((false, 2)));

        IEnumerator Count()
        {
            for (; steps < 2; steps++)
                yield return null;
        }
    }

    [TestCase("", 0)]
    [TestCase("https://store.example/tormelin", 2)]
    public void TheReviewQuestionNeedsAStorePageAndKeepsItsHours(string page, int expected)
    {
        using var game = HeadlessGame.Start(new GameSetup { Configuration = $"[application]\nmarketpage = \"{page}\"" });
        using var first = new ScenicNativeDialogPromptReviewGoogle(game.Facade, 12);
        using var second = new ScenicNativeDialogPromptReviewApple(game.Facade, "1", 12);
        int asked = 0;
        Ask(first, "review_later", hoursLater: 11);
        Ask(second, "review_open_page", hoursLater: 2);
        Assert.That(game.Backend.OpenedAddresses, Is.Empty);
        Ask(second, "review_open_page", hoursLater: 0);
        Assert.That((asked, game.Backend.OpenedAddresses.Count), Is.EqualTo((expected, expected / 2)));

        void Ask(IScenicNativeDialogPromptReview review, string button, int hoursLater)
        {
            review.Open("", game.Game.I18nManager.GetText("plugin_prompt_review_google_message"));
            if (Dialogs.IsOpen)
            {
                asked++;
                game.Answer("plugin_prompt_review_google_message", button);
            }

            game.Skip(TimeSpan.FromHours(hoursLater));
        }
    }

    [Test]
    public void TheCinemaTellsOfFailuresAndTriesAgain()
    {
        const string Alert = "popup_prompt_generic_alert_default";
        using var game = HeadlessGame.Start(withoutFilms);
        var kit = new FakeKit();
        var cinema = new VideoAdMediator("", game.Game.ViewUpdateHandler, "UI/" + FilmPages.Cinema, "UI/hud_video_ad", _ => kit);
        Join(game, cinema);
        cinema.HandleNotification(new ViewStartedNotification());
        FilmPages.OpenOverview(game, "{}");
        kit.FinishSetup(succeeded: false);
        game.Window(Alert);
        game.CloseWindows();

        var window = FilmPages.OpenOverview(game, "{}");
        kit.FinishSetup(succeeded: true);
        Assert.That(kit.TakeCalls(), Is.EqualTo("register, register, prefetch"));
        window.Click("watch");
        kit.FailLoading();
        game.Window(Alert);
        game.Press(Keys.Escape);
        game.Window(FilmPages.Cinema).Click("watch");
        Assert.That(kit.TakeCalls(), Is.EqualTo("play"));
    }

    [Test]
    public void TheBackendProxyPassesOnAnswersAndKeepsTheUserThatWasMade()
    {
        using var game = HeadlessGame.Start(withoutFilms);
        using var backend = new BackendVask(new("http://127.0.0.1:9"), "", "key");
        var proxy = new BackendProxy(backend);
        game.Game.Mvc.Model.RegisterProxy(proxy);
        var heard = game.Listen<BackendUserMetaRequstedNotification>();
        // This back end never calls a handler.
        const BindingFlags Hidden = BindingFlags.NonPublic | BindingFlags.Instance;
        foreach (var (state, user) in new[] { (BackendResponseState.OK, 5), (BackendResponseState.Error, 6) })
            typeof(BackendProxy).GetMethod("OnUserMetaSet", Hidden)!.Invoke(proxy, [state, new BackendUserMetaObject { UserId = user }]);
        game.Run(0.1);
        Assert.That(heard.Select(it => $"{it.State} {it.UserMeta!.UserId}"), Is.EqualTo(["OK 5", "Error 6"]));
        Assert.That(typeof(BackendProxy).GetField("userId", Hidden)!.GetValue(proxy), Is.EqualTo(5));
    }

    private static void Join(HeadlessGame game, IScenicModuleMediator mediator)
    {
        game.Game.Mvc.View.RegisterMediator(mediator);
        mediator.Load();
    }
}
