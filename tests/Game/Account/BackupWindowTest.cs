using static Tormelin.Tests.AccountPages;

namespace Tormelin.Tests;

public sealed class BackupWindowTest
{
    [Test]
    public void ACastleIsBackedUpAndFetchedElsewhereByClicks()
    {
        using var host = new TestHost();
        string code;
        using (var home = HeadlessGame.Start(host.Setup()))
        {
            home.SetStock("coins", 4321);
            OptionsPages.Open(home, "backup", "upload");
            var window = home.Window(Backup);
            window.Click("upload");
            home.RunUntil(() => window.Has("code_page"), seconds: 1);
            code = home.Window(Backup).Text("plate");
            window.Click("mail");
            Assert.That(code, Does.Match("^[A-Z0-9]{6}$"));
            Assert.That(home.Backend.OpenedAddresses.Single(), Does.StartWith("mailto:?subject=").And.EndWith(code));
            Assert.That(Dialogs.LatestToast, Is.EqualTo(home.Game.I18nManager.GetText("backup_mail_toast")));
            home.Press(Keys.Escape);
            Assert.That((home.IsOpen(Backup), home.IsOpen(OptionsPages.Options)), Is.EqualTo((false, true)));
            home.Quit();
            Assert.That(home.Log(), Does.Not.Contain(code));
        }

        using var away = HeadlessGame.Start(host.Setup());
        OptionsPages.Open(away, "backup", "fetch");
        away.Answer("ui_popup_backup_restore_prompt_download_info", "ui_button_apply", code);
        away.Window(Castles.Prompt).Click("ok");
        away.RunUntil(() => away.Ended);
        away.Restart();
        Assert.That(away.Stock("coins"), Is.EqualTo(4321));
    }

    [TestCase("/binary/progress", "failed")]
    [TestCase("/account/code", "no_code")]
    public void AFailureIsNamedAndCanBeTriedAgain(string path, string panel)
    {
        using var host = new TestHost();
        using var game = HeadlessGame.Start(host.Setup());
        game.ExpectedErrors = [];
        host.Fail(path);
        var window = OpenBackup(game);
        window.Click("upload");
        game.RunUntil(() => window.Has(panel), seconds: 1);
        host.Interfere = null;
        game.Window(Backup).Click("retry");
        game.RunUntil(() => window.Has("code_page"), seconds: 1);
    }

    [Test]
    public void FramesGoOnWhileTheCodeIsAwaitedAndALateFailureMissesTheNextWindow()
    {
        using var host = new TestHost();
        using var game = HeadlessGame.Start(host.Setup());
        host.FallSilent("/account/code");
        OpenBackup(game).Click("upload");
        game.RunUntil(() => host.IsHolding, seconds: 0);
        game.Step(5);
        Assert.That(game.Window(Backup).Has("pending"));
        game.Press(Keys.Escape);

        var window = OpenBackup(game);
        game.Step(6);
        game.RunUntil(() => !game.Game.Mvc.Model.RequireProxy<RemoteProxy>().IsBusy, seconds: 0);
        game.Run(0.1);
        Assert.That(window.Has("prompt"));

        var saves = game.Listen<ProgressSaveStatusChangedNotification>();
        window.Click("upload");
        game.RunUntil(() => saves.Exists(save => save is { Source: ProgressSource.Remote, SaveStatus: ProgressStatus.Completed }), 0);
        game.Step();
        game.Step(11);
        game.RunUntil(() => window.Has("no_connection"), seconds: 0);
    }

    [Test]
    public void ThePlayerCanQuitWhileTheMoveWaitsForASilentHost()
    {
        using var host = new TestHost(announcedVersion: -1);
        using var game = HeadlessGame.Start(host.Setup() with { IsGuided = true });
        var window = game.Window(Migration);
        window.Click("ask");
        game.RunUntil(() => window.Has("upload_page"), seconds: 1);
        host.FallSilent("/binary/progress");
        game.Window(Migration).Click("upload");
        game.RunUntil(() => window.Has("pending"), seconds: 1);
        game.Window(Migration).Click("pending/quit");
        game.RunUntil(() => game.Ended);
    }

    [Test]
    public void OnlyTheCrossEndsTheWaitAndOtherSavesChangeNothing()
    {
        using var game = HeadlessGame.Start();
        Assert.That(OptionsPages.Open(game).Has("backup"), Is.False, "without a host");
        var window = OpenBackup(game, "OpenBackupUpload");
        ShowStatus(game, window, ProgressStatus.Pending);
        ShowStatus(game, window, ProgressStatus.Failed, ProgressSource.Cloud);
        game.Press(Keys.Escape);
        Assert.That((window.Has("pending"), game.IsOpen(OptionsPages.Options)), Is.EqualTo((true, true)));
        window.Click("close");
        Assert.That(game.IsOpen(Backup), Is.False);

        window = OpenBackup(game, "OpenBackupUpload");
        Assert.That(window.Has("prompt"));
        ShowStatus(game, window, ProgressStatus.Completed);
        Assert.That(window.Has("completed"), "no code was asked for");
        window.Get<DialogueBackupUpload>().SetCustomData(DialogueUploadBase.CodeData(RemoteResult.NoConnection, null));
        Assert.That(game.Window(Backup).Has("no_connection"));
    }

    [TestCase(9, 100 * 60, false)]
    [TestCase(10, (48 * 60) - 1, false)]
    [TestCase(10, 48 * 60, true)]
    [TestCase(10, -365 * 24 * 60, true, TestName = "{m}(the clock was ahead)")]
    public void AnAdvancedCastleIsBackedUpSilentlyEveryTwoDays(int level, int minutesAgo, bool isDue)
    {
        using var game = HeadlessGame.Start();
        game.SetStock("level", level);
        game.Game.SettingManager.SetValue(Setting.LastProgressSavedRemote, game.Now.AddMinutes(-minutesAgo).UtcTicks);
        var requests = game.Intercept<ProgressBackupRemoteNotification>();
        game.Run(0.1);
        game.Send(new ViewStartedNotification());
        game.Run(0.1);
        Assert.That(requests.Select(request => request.Silent), Is.EqualTo(isDue ? [true] : Array.Empty<bool>()));
    }

    [Test]
    public void TheSilentBackupBringsBackALostCastleUnlessThePlayerStartedOver([Values] bool startsOver)
    {
        using var game = HeadlessGame.Start();
        game.SetStock("level", 10);
        game.SetStock("coins", 4321);
        game.Restart();
        if (startsOver)
        {
            OptionsPages.Open(game, "reset");
            game.Window("popup_prompt_generic_apply_cancel_no_icon").Click("ok");
            game.RunUntil(() => game.Ended);
        }
        else
        {
            game.LoseSaves();
        }

        game.Restart();
        Assert.That(game.Stock("coins") == 4321, Is.EqualTo(!startsOver));
    }

    [Test]
    public void TheMoveLeadsFromTheCodeToTheStoreAndEndsOnlyWithTheGame()
    {
        using var host = new TestHost(announcedVersion: -1);
        using var game = HeadlessGame.Start(host.Setup(WithStore) with { IsGuided = true });
        var window = game.Window(Migration);
        Announce(game, -1);
        game.Press(Keys.Escape);
        window.Click("neighbours");
        game.RunUntil(() => !window.Has("neighbours"), seconds: 1);
        Assert.That(game.OpenWindows.Count(name => name == Migration), Is.EqualTo(1));

        game.ExpectedErrors = [];
        host.Fail("/account/code");
        window.Click("ask");
        game.RunUntil(() => window.Has("no_code"), seconds: 1);
        host.Interfere = null;
        game.Window(Migration).Click("no_code/retry");
        game.RunUntil(() => window.Has("upload_page"), seconds: 1);
        string code = game.Window(Migration).Text("upload_page/plate");
        window.Click("upload");
        game.RunUntil(() => window.Has("finished"), seconds: 1);
        game.Window(Migration).Click("mail");
        window.Click("store");
        Assert.That(Uri.UnescapeDataString(game.Backend.OpenedAddresses[0]), Does.Contain(code).And.EndWith(StorePage));
        Assert.That(game.Backend.OpenedAddresses[1], Is.EqualTo(StorePage));
        window.Click("quit");
        game.RunUntil(() => game.Ended);
    }
}
