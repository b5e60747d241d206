using static Tormelin.Tests.AccountPages;
using static Tormelin.Tests.TileObjectPages;

namespace Tormelin.Tests;

public sealed class NoticesTest
{
    [TestCase("store", 1)]
    [TestCase("quit", 0)]
    public void ANewerVersionEndsTheGameWithEveryAnswer(string button, int pages)
    {
        using var host = new TestHost(GameVersion.Current.Code + 1);
        using var game = HeadlessGame.Start(host.Setup(WithStore) with { KeepsGreetings = true, IsGuided = true });
        game.Window(Update).Click(button);
        game.RunUntil(() => game.Ended);
        Assert.That(game.Backend.OpenedAddresses, Has.Count.EqualTo(pages));
    }

    [Test]
    public void OnlyASoundAnswerWithAHigherVersionRemindsAndNoStoreIsPromised()
    {
        using var game = HeadlessGame.Start();
        Announce(game, GameVersion.Current.Code);
        Announce(game, 0);
        Announce(game, int.MaxValue, RemoteResult.Error);
        Announce(game, -1, RemoteResult.Error);
        game.Run(0.5);
        Assert.That(game.OpenWindows, Has.None.StartWith("popup"));
        Announce(game, int.MaxValue);
        Assert.That(game.Window(Update).Has("store"), Is.False);
    }

    [Test]
    public void AFatalErrorIsToldAndEndsTheGame()
    {
        using var game = HeadlessGame.Start();
        game.Send(new ScenicAlertAndShutdownNotification());
        var prompt = game.Window("popup_prompt_error_default");
        Assert.That(prompt.Texts, Has.Member("A loose cobblestone"));
        prompt.Click("ok");
        game.RunUntil(() => game.Ended, seconds: 2);
    }

    [TestCase(900, true, 0)]
    [TestCase(905, true, 1)]
    [TestCase(905, false, 0)]
    public void ALongProductionCallsAPlayerWhoIsStillAway(int secondsLeft, bool staysAway, int notices)
    {
        using var game = Rich(HeadlessGame.Start());
        var home = (HarvestBuildingItem)Stand(game, "rowhouse01");
        game.RunUntil(() => home.ViewState == TileObjectViewState.Producing);
        home.ProduceTimeFinish = game.Now.AddSeconds(secondsLeft).UtcTicks;
        game.Backend.Suspended = true;
        game.Run(0.1);
        game.Backend.Suspended = staysAway;
        game.Skip(TimeSpan.FromSeconds(secondsLeft - 3)); // the computer sleeps
        Assert.That(game.Backend.Notices, Is.Empty);
        game.Step(4);
        game.Step();
        Assert.That(game.Backend.Notices, Has.Count.EqualTo(notices).And.All.StartWith("Ripe"));
    }

    [Test]
    public void TheWellCallsAfterADayAway()
    {
        using var game = HeadlessGame.Start();
        game.Backend.Suspended = true;
        game.Step(23 * 3600);
        Assert.That(game.Backend.Notices, Is.Empty);
        game.Step(3600);
        game.Step();
        Assert.That(game.Backend.Notices.Single(), Does.StartWith("The well"));
        game.Skip(TimeSpan.FromDays(3)); // the computer sleeps
        game.Step(4);
        game.Step(4);
        Assert.That(game.Backend.Notices, Has.Count.EqualTo(2));
    }

    [Test]
    public void TheTwoCodesEndLongWaitsAndAllWaits()
    {
        using var game = Rich(HeadlessGame.Start());
        var (six, eight) = ((HarvestBuildingItem)Stand(game, "rowhouse01"), game.Build("rowhouse01"));
        game.RunUntil(() => (six.ViewState, eight.ViewState) == (TileObjectViewState.Producing, TileObjectViewState.Constructing));
        (six.ProduceTimeFinish, eight.ConstructTimeFinish) = (game.Now.AddDays(6).UtcTicks, game.Now.AddDays(8).UtcTicks);
        Redeem("sandglass");
        game.RunUntil(() => eight.ViewState != TileObjectViewState.Constructing, seconds: 2);
        Assert.That(six.ViewState, Is.EqualTo(TileObjectViewState.Producing));
        Redeem("hurryhome");
        game.RunUntil(() => six.ViewState == TileObjectViewState.WaitForHarvestFull, seconds: 2);

        // Neither other news nor a new start may use the code again.
        var later = game.Build("dragonnest01");
        game.Give("cinema_open");
        game.Restart();
        game.Run(1);
        Assert.That(game.Building(later.Definition.Name).ViewState, Is.EqualTo(TileObjectViewState.Constructing));

        void Redeem(string code) =>
            game.Request<RemoteSupportRequestedNotification>(new RemoteSupportCodeRequestNotification { Code = code });
    }
}
