using static Tormelin.Tests.PollPages;

namespace Tormelin.Tests;

public sealed class PollsTest : IDisposable
{
    private const string Question = "popup_prompt_generic_apply_cancel_no_icon";
    private const string OnlyRating = "analytics.trackpolls = no\nanalytics.trackratingpolls = yes\n";

    private readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Test]
    public void ThePollComesOnceAndItsAnswerReachesTheHost()
    {
        using var game = HeadlessGame.Start(host.Setup());
        Reach(game, 1024);
        Assert.That(game.IsOpen(Poll), Is.False);
        Reach(game, 1025);
        var window = game.Window(Poll);
        game.Press(Keys.Escape);
        window.Click("farming");
        window.Click("stories");
        window.Click("next");
        window.Type("field", "More cats");
        window.Click("send");
        game.RunUntil(() => host.Records("/polls/answer").Count > 0, seconds: 0);
        var record = host.Records("/polls/answer").Single();
        Assert.That($"{record["poll"]} {record["sel"]} {record["msg"]}", Is.EqualTo("PollFeedback01 2 More cats"));
        Assert.That(game.OpenWindows, Has.None.StartWith("popup"));

        game.Restart();
        Reach(game, 2500);
        Assert.That(game.OpenWindows, Has.None.StartWith("popup_poll"));
    }

    [Test]
    public void ThePicnicBundleWaitsForThePoll()
    {
        using var game = HeadlessGame.Start(host.Setup() with { Day = 3, OffersBundle = true, KeepsGreetings = true });
        var window = game.Window(Poll);
        Assert.That(game.IsOpen(FestivePages.Bundle), Is.False);
        window.Click("farming");
        window.Click("next");
        window.Click("send");
        game.Window(FestivePages.Bundle);
    }

    [Test]
    public void WithoutAHostOrAStorePageNobodyAsks()
    {
        GameSetup[] setups = [new() { Configuration = AccountPages.WithStore }, host.Setup(OnlyRating + "[google]\npromptreview = yes")];
        foreach (var setup in setups)
        {
            using var game = HeadlessGame.Start(setup);
            Reach(game, 2500);
            Assert.That((game.IsOpen(Poll), game.IsOpen(Rating), Dialogs.IsOpen), Is.EqualTo((false, false, false)));
        }
    }

    [Test]
    public void TheRatingReturnsAfterAWeekUntilItIsAnswered()
    {
        using var game = HeadlessGame.Start(host.Setup(OnlyRating + AccountPages.WithStore));
        Reach(game, 2400);
        game.Window(Rating).Click("close");
        Assert.That(IsAskedAfter(game, hours: 100), Is.False);
        Assert.That(IsAskedAfter(game, hours: 68), Is.True);

        var sent = game.Intercept<RemoteEnqueueRequestNotification>();
        game.Window(Rating).Click("good");
        Assert.That(Answer(sent), Is.EqualTo((2, "")));
        Assert.That(game.Backend.OpenedAddresses, Is.EqualTo([AccountPages.StorePage]));
        Assert.That(IsAskedAfter(game, hours: 200), Is.False);
    }

    [Test]
    public void TheMarkOfAnEarlierVersionDelaysTheRatingByFourWeeks()
    {
        using var game = HeadlessGame.Start(host.Setup(OnlyRating + AccountPages.WithStore));
        Preferences.Set("poll_rating01", 1);
        Assert.That(new[] { 0, 27 * 24, 25 }.Select(hours => IsAskedAfter(game, hours)).ToList(), Is.EqualTo([false, false, true]));
    }

    [TestCase("Too few cats", "me@hill.example", "mailto:me@hill.example\nToo few cats", false)]
    [TestCase("Too few cats", "me@hill", "mailto:\nToo few cats", true)]
    [TestCase("", "nonsense", "", false)]
    public void WordsWithoutASoundAddressAreQueried(string words, string address, string message, bool asks)
    {
        using var game = HeadlessGame.Start(host.Setup(OnlyRating + AccountPages.WithStore));
        Reach(game, 2400);
        var sent = game.Intercept<RemoteEnqueueRequestNotification>();
        var window = game.Window(Rating);
        window.Click("fair");
        window.Click("back");
        game.Window(Rating).Click("bad");
        window.Type("field", words);
        window.Type("address", address);
        window.Click("send");
        if (asks)
        {
            game.Window(Question).Click("cancel");
            window.Click("send");
            game.Window(Question).Click("ok");
        }

        Assert.That((Answer(sent), game.IsOpen(Rating)), Is.EqualTo(((0, message), false)));
        Assert.That(game.Log(), Does.Not.Contain(address));
    }

    [TestCase("a@b.c", true)]
    [TestCase("@.c", true)]
    [TestCase("a@b.", false)]
    [TestCase("a@@b.c", false)]
    [TestCase("", false)]
    public void AnAddressHasOneAtSignAndAnEnding(string address, bool isValid) =>
        Assert.That(RatingPollMediator.IsValidEMailAddress(address), Is.EqualTo(isValid));

    [Test]
    public void AReviewIsAskedForByExperienceAndOnDemand()
    {
        using var game = HeadlessGame.Start(new GameSetup { Configuration = AccountPages.WithStore + "[google]\npromptreview = yes" });
        Reach(game, 2499);
        Assert.That(Dialogs.IsOpen, Is.False);
        Reach(game, 2500);
        game.Answer("plugin_prompt_review_google_message", "review_later");
        game.Skip(TimeSpan.FromDays(8));
        Reach(game, 2501);
        Assert.That(Dialogs.IsOpen, Is.False);
        game.Send(new ScenicShowReviewNotification());
        game.Answer("plugin_prompt_review_apple_message", "review_open_page");
        game.Run(0.1);
        Assert.That(game.Backend.OpenedAddresses, Is.EqualTo([AccountPages.StorePage]));
    }

    private static (int, string?) Answer(List<RemoteEnqueueRequestNotification> sent) =>
        sent.Select(request => request.RequestData).OfType<AnalyticsPollAnswerData>()
            .Select(data => (data.Selection, data.Message)).Single();

    private static bool IsAskedAfter(HeadlessGame game, int hours)
    {
        game.Reopen(TimeSpan.FromHours(hours));
        game.AwaitStart();
        Reach(game, Math.Max(game.Stock("xp") + 1, 2400));
        return game.IsOpen(Rating);
    }
}
