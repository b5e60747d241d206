using static Tormelin.Tests.OptionsPages;

namespace Tormelin.Tests;

public sealed class OptionsTest
{
    private const string Question = "popup_prompt_generic_apply_cancel_no_icon";

    [Test]
    public void SoundAndLanguageOutliveARestart()
    {
        using var game = HeadlessGame.Start();
        var window = Open(game, "music", "de");
        Assert.That(window.Text("restart"), Does.Contain("Start"));
        Assert.That(window.Has("cloud_in") || window.Has("cloud_out"), Is.False, "there is no host");
        window.Click("close");
        game.Restart();
        Assert.That(game.Facade.SettingManager.GetValue(Setting.AudioMusicToggle), Is.False);
        Assert.That(game.Facade.I18nManager.Language, Is.EqualTo("de"));
        Assert.That(Open(game).Get<UiToggle>("music").Value, Is.False);
    }

    [Test]
    public void OfTheRowsForAnotherPhoneOnlyThatOfItsCloudIsHidden()
    {
        using var game = HeadlessGame.Start();
        var dialogue = Open(game).Get<DialogueSetting>();
        SceneObject[] rows = [new("45_display_login_apple_cloud", dialogue.WindowOverview), new("other", dialogue.WindowOverview)];
        foreach (var row in rows)
            row.Add<ConditionRuntimePlatform>().Platforms = ["ios"];
        dialogue.Setup(default);
        Assert.That(rows.Select(row => row.Active), Is.EqualTo([false, true]));
    }

    [Test]
    public void ACodePaysOnce()
    {
        using var game = HeadlessGame.Start();
        long coins = game.Stock("coins");
        var window = Redeem(game);
        game.Window("popup_prompt_generic_alert_default").Click("ok");
        window.Click("close");
        Redeem(game);
        game.RunUntil(() => game.Window(Options).Has("code_failed"));
        Assert.That(game.Stock("coins"), Is.EqualTo(coins + 200));
    }

    [Test]
    public void ACodeIsTypedWithoutAClickAlsoAfterAWrongOneAndEscapeStillLeaves()
    {
        using var game = HeadlessGame.Start();
        var window = Open(game, "support", "enter");
        game.Type("wrong");
        game.Press(Keys.Enter);
        game.RunUntil(() => window.Has("code_failed"));
        game.Type("ownspoon");
        game.Press(Keys.Enter);
        game.Window("popup_prompt_generic_alert_default").Click("ok");
        window.Click("support");
        window.Click("enter");
        game.Press(Keys.Escape);
        Assert.That(game.IsOpen(Options), Is.False);
    }

    [Test]
    public void ASilentHostGivesTheInputBack()
    {
        using var host = new TestHost();
        using var game = HeadlessGame.Start(host.Setup());
        Assert.That(Open(game).Has("cloud_in"));
        host.FallSilent("/supports/code");
        var window = Redeem(game);
        game.Run(31);
        window.Click("code_failed/back");
        Assert.That(window.Has("overview"));
        host.EndSilence();
    }

    [Test]
    public void StartingOverAsksAndLeavesNoCopy()
    {
        using var game = HeadlessGame.Start();
        long coins = game.Stock("coins");
        game.Mark(coins: 4321, experience: 3);
        game.SaveTo(ProgressSource.Remote);
        var window = Open(game, "reset");
        game.Window(Question).Click("cancel");
        window.Click("reset");
        game.Window(Question).Click("ok");
        game.RunUntil(() => game.Ended);
        game.Restart();
        Assert.That(game.Stock("coins"), Is.EqualTo(coins));
    }

    [Test]
    public void PagesWaitTheirTurnAndEachClosesOnce()
    {
        using var game = HeadlessGame.Start();
        game.ExpectedErrors = [];
        List<string> closed = [];
        string[] addresses = ["pages/en/news", "pages/../Model", "https://example.org/?a", "pages/en/help"];
        foreach (string url in addresses)
        {
            game.Facade.WindowManager.AddPendingLoad(url);
            game.Send(new ScenicWebViewOpenAddressNotification { Url = url, Sender = url, ClosedEvent = () => closed.Add(url) });
        }

        game.Send(new ScenicFocusRegainedNotification());
        Assert.That(game.Window(Newspaper).Text("weather/heading"), Is.EqualTo("Weather"));
        Assert.That(closed, Is.Empty);
        game.Press(Keys.Escape);
        Assert.That(game.Window(Reader).Texts, Does.Contain("Land").And.Not.Contain("Weather"));
        game.Window(Reader).Click("done");
        Assert.That(closed, Is.EqualTo(addresses));
        Assert.That(game.Backend.OpenedAddresses.Single(), Does.StartWith("https://example.org/?a&__r="));
    }

    [Test]
    public void HelpAndPrivacyOpenInTheReaderAndTheContactIdCannotChangeTheSupportAddress()
    {
        using var game = HeadlessGame.Start(
            new GameSetup { Configuration = "[online]\nweb.mobilesupportpage = \"https://example.org/{0}?c=%CID%\"" });
        var window = Open(game);
        foreach (var (button, title) in new[] { ("help", "How to look after a castle"), ("privacy", "What the game knows about you") })
        {
            window.Click(button);
            Assert.That(game.Window(Reader).Texts, Does.Contain(title));
            game.Press(Keys.Escape);
        }

        game.Facade.SettingManager.SetValue(Setting.ContactId, "a&b#");
        Open(game, "support", "advice");
        game.Run(0.1);
        Assert.That(game.Backend.OpenedAddresses.Single(), Does.StartWith("https://example.org/en?c=a%26b%23&"));
        Assert.That(window.Has("overview"));
    }

    [Test]
    public void TheNewspaperIsRewardedOnce()
    {
        using var game = HeadlessGame.Start(new GameSetup { Day = 3 });
        for (int i = 0; i < 2; i++)
        {
            game.Window("hud_base").Click("news");
            Assert.That(game.Window(Newspaper).Texts, Does.Contain("The Only Copy"));
            game.Window(Newspaper).Click("shut");
        }

        var rewards = game.World.Artifacts.GetSnapshot().Where(item => item.Definition.Id == WebViewMediator.NewsRewardDefinitionId);
        Assert.That(rewards.Count(), Is.EqualTo(1));
    }

    [Test]
    public void AFetchedCastleClosesTheGame()
    {
        using var game = HeadlessGame.Start();
        game.Send(new ProgressRestoreStatusChangedNotification { RestoreStatus = ProgressStatus.Pending });
        game.Window(Busy);
        game.Send(new ProgressRestoreStatusChangedNotification { RestoreStatus = ProgressStatus.Completed });
        game.Send(new ProgressRestoredNotification());
        game.Window("popup_prompt_generic_cancel_no_icon").Click("ok");
        game.RunUntil(() => game.Ended);
    }

    [Test]
    public void QuittingAsksFirst()
    {
        using var game = HeadlessGame.Start();
        game.Window("hud_base").Click("settings");
        var window = game.Window(Options);
        window.Click("quit");
        game.Window("popup_prompt_exit_game").Click("stay");
        window.Click("quit");
        game.Window("popup_prompt_exit_game").Click("leave");
        game.RunUntil(() => game.Ended);
    }
}
