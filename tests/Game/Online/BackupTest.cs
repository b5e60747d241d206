using System.Net;

namespace Tormelin.Tests;

/// <summary>A castle moves to another computer by its code. Only one game runs at a time.</summary>
public sealed class BackupTest : IDisposable
{
    private const string Question = "popup_prompt_generic_apply_cancel_no_icon";

    private readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Test]
    public void TheCastleOfTheCodeReplacesALargerOne()
    {
        var (code, account) = LeaveBackup(coins: 111);
        using var game = HeadlessGame.Start(host.Setup());
        game.Mark(coins: 222, experience: 3);
        game.SaveTo(ProgressSource.Remote);
        var restored = game.Listen<ProgressRestoredNotification>();
        game.EnterCode(code.ToLowerInvariant());
        game.RunUntil(() => restored.Count > 0, seconds: 1);
        game.Quit();
        Assert.That(game.Log(), Does.Not.Contain(code).And.Not.Contain(account));

        game.Restart();
        Assert.That((game.Stock("coins"), game.AccountId), Is.EqualTo((111, account)));
        Assert.That(game.Game.Mvc.Model.RequireProxy<ProgressProxy>().ProgressManager.GetLatest(ProgressSource.Local)!.Value, Is.Zero);
    }

    [TestCase("/larkspill/login", HttpStatusCode.NotFound, "")]
    [TestCase("/larkspill/login", HttpStatusCode.InternalServerError, "{\"tok\":\"x\"}")]
    [TestCase("/account/connect", HttpStatusCode.ServiceUnavailable, "")]
    [TestCase("/binary/progress", HttpStatusCode.NotFound, "")]
    [TestCase("/binary/progress", HttpStatusCode.ServiceUnavailable, "")]
    [TestCase("/binary/progress", HttpStatusCode.OK, "no castle")]
    public void AFailureIsToldAndLeavesCastleAndAccount(string path, HttpStatusCode status, string body)
    {
        var (code, _) = LeaveBackup(coins: 111);
        using var game = HeadlessGame.Start(host.Setup());
        string account = game.AccountId;
        game.SetStock("coins", 2222);
        game.ExpectedErrors = [];
        host.Fail(path, status, body);
        game.EnterCode(code);
        game.RunUntil(() => game.IsOpen(Castles.Prompt), seconds: 1);
        Assert.That(game.Window(Castles.Prompt).Texts, Does.Contain("Nobody opened"));
        game.Window(Castles.Prompt).Click("ok");

        host.Interfere = null;
        game.Restart();
        Assert.That((game.Stock("coins"), game.AccountId), Is.EqualTo((2222, account)));

        // Its backup is its own, and the other castle still waits.
        game.SaveTo(ProgressSource.Remote);
        var restored = game.Listen<ProgressRestoredNotification>();
        game.EnterCode(code);
        game.RunUntil(() => restored.Count > 0, seconds: 1);
        game.Restart();
        Assert.That(game.Stock("coins"), Is.EqualTo(111));
    }

    [Test]
    public void ACancelIsNoFailure()
    {
        using var game = HeadlessGame.Start(host.Setup());
        game.Execute(new SocialLoginNotification { Network = SocialNetwork.Larkspill });
        game.Answer("ui_popup_backup_restore_prompt_download_info", "ui_button_cancel");
        game.Run(1);
        Assert.That(game.IsOpen(Castles.Prompt), Is.False);
    }

    [Test]
    public void AFailedBackupIsNotNotedAsDone()
    {
        using var game = HeadlessGame.Start(host.Setup());
        game.ExpectedErrors = [];
        host.Fail("/binary");
        Assert.That(game.SaveTo(ProgressSource.Remote), Is.EqualTo(ProgressStatus.Failed));
        game.Step();
        Assert.That(game.Setting(Setting.LastProgressSavedRemote), Is.EqualTo("0"));

        host.Interfere = null;
        Assert.That(game.SaveTo(ProgressSource.Remote), Is.EqualTo(ProgressStatus.Completed));
        game.Step();
        Assert.That(game.Setting(Setting.LastProgressSavedRemote), Is.Not.EqualTo("0"));
    }

    [Test]
    public void AFirstStartWithoutAnAnswerOffersToTryAgainOrToQuit()
    {
        host.Fail("/");
        using var game = HeadlessGame.Open(host.Setup());
        game.Answer("ui_warning_first_connection_info", "ui_warning_first_connection_button_retry");
        game.Answer("ui_warning_first_connection_info", "ui_warning_first_connection_button_cancel");
        game.RunUntil(() => game.Ended);

        game.Reopen();
        game.RunUntil(() => Dialogs.IsOpen);
        host.Fail("/binary"); // a new account has no backup anyway
        game.Answer("ui_warning_first_connection_info", "ui_warning_first_connection_button_retry");
        game.AwaitStart();
        Assert.That(Dialogs.IsOpen, Is.False);
    }

    [TestCase("ui_alert_progress_busy_button_retry", true)]
    [TestCase("ui_alert_progress_missing_button_new", false)]
    [TestCase("ui_alert_progress_busy_button_retry", true, HttpStatusCode.OK)]
    [TestCase("ui_alert_progress_busy_button_retry", true, HttpStatusCode.Found)]
    public void AKnownAccountWithoutSavesDoesNotBeginAnewUnasked(
        string button, bool getsBackup, HttpStatusCode status = HttpStatusCode.ServiceUnavailable)
    {
        using var game = HeadlessGame.Start(host.Setup());
        game.Mark(coins: 111);
        game.SaveTo(ProgressSource.Remote);
        game.LoseSaves();
        game.ExpectedErrors = [];
        host.Fail("/binary", status, "<html>A page of the hotel</html>");
        game.Reopen();
        game.RunUntil(() => Dialogs.IsOpen);
        host.Interfere = null;
        game.Answer("ui_alert_progress_unreachable_info", button);
        game.AwaitStart();
        Assert.That(game.Stock("coins") == 111, Is.EqualTo(getsBackup));
    }

    [Test]
    public void AResetWaitsForNoHostAndRemovesAlsoTheBackupThatIsOnItsWay()
    {
        using var game = HeadlessGame.Start(host.Setup());
        var remote = game.Game.Mvc.Model.RequireProxy<RemoteProxy>();
        host.FallSilent("/binary");
        var saves = game.Listen<ProgressSaveStatusChangedNotification>();
        game.Execute(new ProgressBackupRemoteNotification());
        game.RunUntil(() => host.IsHolding, seconds: 0);
        game.Execute(new ProgressBackupSupportNotification());
        game.Execute(new ProgressShutdownNotification());
        game.Execute(new ProgressResetAllNotification());
        game.Step();
        Assert.That(saves.Any(IsUploaded), Is.False);
        Assert.That(File.ReadAllText(Path.Combine(game.Folder, "preferences.json")), Does.Not.Contain(remote.AccountId));

        host.EndSilence();
        game.RunUntil(() => saves.Any(IsUploaded) && host.Records("/binary/progressreset").Count > 0, seconds: 0);
        Assert.That(remote.BinaryDownload(new BinaryData("progress")).Result, Is.EqualTo(RemoteResult.NotFound));

        static bool IsUploaded(ProgressSaveStatusChangedNotification save) =>
            save is { Source: ProgressSource.Remote, SaveStatus: ProgressStatus.Completed };
    }

    [Test]
    public void AGameThatEndsDuringTheDownloadKeepsCastleAndAccount()
    {
        var (code, other) = LeaveBackup(coins: 111);
        using var game = HeadlessGame.Start(host.Setup());
        string account = game.AccountId;
        game.SetStock("coins", 2222);
        var end = new TaskCompletionSource();
        host.Interfere = request =>
            request.Path == "/binary/progress" && end.Task.Wait(TimeSpan.FromMinutes(1)) ? new(HttpStatusCode.ServiceUnavailable) : null;
        game.EnterCode(code);
        game.RunUntil(() => game.AccountId == other, seconds: 1);
        var saves = game.Game.Mvc.Model.RequireProxy<ProgressProxy>().ProgressManager;
        // The download outlives its game here, and logs its failure whenever its thread gets a turn.
        game.ExpectedErrors = [];
        game.Quit();
        end.SetResult();
        saves.Flush(ProgressSource.Remote, TimeSpan.FromMinutes(1));

        game.Restart();
        Assert.That((game.Stock("coins"), game.AccountId), Is.EqualTo((2222, account)));
    }

    [Test]
    public void AConflictOfAccountsMayResetTheCastle()
    {
        using var game = HeadlessGame.Start(host.Setup());
        game.Mark(coins: 222);
        host.Fail("/account/connect", HttpStatusCode.Conflict, """{"res":true,"nw":"larkspill","act":"connect"}""");
        foreach (string button in new[] { "cancel", "ok" })
        {
            game.Execute(new RemoteAccountConnectRequestNotification { Network = SocialNetwork.Larkspill, Token = "token" });
            game.Window(Question).Click(button);
            game.Run(1);
            Assert.That(game.Ended, Is.EqualTo(button == "ok"));
        }

        game.Restart();
        Assert.That(game.Stock("coins"), Is.Not.EqualTo(222));
    }

    [TestCase("cancel")]
    [TestCase("ok", "cancel")]
    [TestCase("ok", "ok")]
    public void AnotherNetworksAccountIsTakenAfterTwoQuestions(params string[] buttons)
    {
        var (_, account) = LeaveBackup(coins: 111);
        using var game = HeadlessGame.Start(host.Setup());
        var view = game.Game.Mvc.View;
        view.RemoveMediator(new ScenicAccountMediator().MediatorName);
        view.RegisterMediator(new ScenicAccountMediator(SocialNetwork.Facebook));
        var restored = game.Listen<ProgressRestoredNotification>();
        game.Send(new RemoteAccountConnectedNotification
        {
            Result = RemoteResult.AccountReconnected,
            AccountConnect = new() { Network = SocialNetwork.Facebook, AccountId = account },
        });
        foreach (string button in buttons)
        {
            game.Window(Question).Click(button);
            game.Run(0.5);
        }

        bool isTaken = buttons is ["ok", "ok"];
        game.RunUntil(() => restored.Count > 0 || !isTaken, seconds: 0);
        Assert.That((game.AccountId == account, game.IsOpen(Question)), Is.EqualTo((isTaken, false)));
    }

    private (string Code, string Account) LeaveBackup(long coins)
    {
        using var game = HeadlessGame.Start(host.Setup());
        game.Mark(coins);
        Assert.That(game.SaveTo(ProgressSource.Remote), Is.EqualTo(ProgressStatus.Completed));
        return (game.AskForCode().Code!, game.AccountId);
    }
}
