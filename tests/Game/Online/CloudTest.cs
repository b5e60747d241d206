using System.Net;

namespace Tormelin.Tests;

/// <summary>Two computers share the copy in the cloud. Only one game runs at a time.</summary>
public sealed partial class CloudTest : IDisposable
{
    private const string Phrase = "open sesame", Tag = "popup_google_cloud_";

    private readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Test]
    public void TheCopyMovesToAnotherComputerAndBack()
    {
        using var first = StartWithCopy(coins: 111);
        first.Quit();
        Assert.That(Path.Combine(first.Folder, ".cloudcache", "slot_0.ppf"), Does.Exist);
        Assert.That(first.Log() + File.ReadAllText(Path.Combine(first.Folder, "preferences.json")), Does.Not.Contain(Phrase));

        using var second = HeadlessGame.Start(host.Setup());
        second.Mark(coins: 222, experience: 3);
        MoveIntoCopy(second);
        second.Restart();
        Assert.That(second.Stock("coins"), Is.EqualTo(111));
        Assert.That(host.Records("/google/download/"), Has.Count.EqualTo(1), "an unchanged copy is not fetched again");

        second.Mark(coins: 333, experience: 1);
        second.SaveTo(ProgressSource.Cloud);
        second.Quit();
        ReopenPatiently(first);
        first.AwaitStart();
        Assert.That((first.Stock("coins"), Dialogs.IsOpen), Is.EqualTo((333, false)));
    }

    [Test]
    public void ASilentHostKeepsNobodyFromHisCastleAndANewerCopyIsOfferedLater()
    {
        using var game = StartBehindTheCopy();
        game.Answer(Tag + "savegame_update_occurred_info", "ui_button_yes");
        game.Answer(Tag + "savegame_update_occurred_accept_info", "ui_button_cancel");
        game.Answer(Tag + "savegame_update_occurred_info", "ui_button_yes");
        game.Answer(Tag + "savegame_update_occurred_accept_info", "ui_button_apply");
        game.RunUntil(() => game.Ended);

        // Now the copy is all there is: the game must not begin anew because the host is away.
        host.Fail("/probe");
        game.Reopen();
        game.RunUntil(() => Dialogs.IsOpen, seconds: 1);
        host.Interfere = null;
        game.Answer("ui_alert_progress_unreachable_info", "ui_alert_progress_busy_button_retry");
        game.AwaitStart();
        Assert.That(game.Stock("coins"), Is.EqualTo(222));
    }

    [TestCase("/nothing", "a wrong phrase")]
    [TestCase("/google/signin", Phrase)]
    [TestCase("/probe", Phrase)]
    [TestCase("/google/requestdownload", Phrase)]
    [TestCase("/google/download", Phrase)]
    [TestCase("/google/download", Phrase, HttpStatusCode.OK, "<html>A page of the hotel</html>")]
    public void AFailedSignInIsToldAndConnectsNothing(
        string failingPath, string phrase, HttpStatusCode status = HttpStatusCode.ServiceUnavailable, string body = "")
    {
        StartWithCopy(coins: 111).Dispose();
        using var game = HeadlessGame.Start(host.Setup());
        host.Fail(failingPath, status, body);
        SignIn(game, phrase: phrase);
        game.Answer(Tag + "login_failed_info", "ui_button_apply");
        Assert.That(game.Setting(Setting.GoogleCloudToggle), Is.EqualTo("False"));

        host.Interfere = null;
        SignIn(game);
        game.Answer(Tag + "savegame_exists_info", "ui_button_cancel");
        string newName = game.Game.I18nManager.GetText("copy_sign_in_new_name");
        Assert.That(Dialogs.LatestToast, Is.Not.EqualTo(newName));

        // What is known of one name's cloud says nothing about another's.
        SignIn(game, "Berta");
        AwaitConnection(game);
        Assert.That((Dialogs.IsOpen, Dialogs.LatestToast), Is.EqualTo((false, newName)));
    }

    [Test]
    public void APhraseThatIsTooShortIsAskedForAgainWithWhatWasTyped()
    {
        StartWithCopy(coins: 111).Dispose();
        using var game = HeadlessGame.Start(host.Setup());
        SignIn(game, phrase: Phrase[..4]);
        game.Answer("copy_sign_in_phrase_info", "ui_button_apply", Phrase[4..]);
        game.Answer(Tag + "savegame_exists_info", "ui_button_cancel");
    }

    [Test]
    public void ASignInDoesNotWaitForASilentHostForEver()
    {
        using var game = HeadlessGame.Start(host.Setup());
        host.FallSilent("/google/signin");
        SignIn(game);
        game.Step(20);
        game.Answer(Tag + "login_failed_info", "ui_button_apply");
    }

    [TestCase("/probe")]
    [TestCase("/google/requestupload")]
    [TestCase("/google/upload")]
    public void AFailedUploadIsToldAndBlocksNoLaterOne(string path)
    {
        using var game = StartWithCopy(coins: 111);
        game.ExpectedErrors = [];
        host.Fail(path);
        Assert.That(game.SaveTo(ProgressSource.Cloud), Is.EqualTo(ProgressStatus.Failed));
        game.RunUntil(() => Dialogs.LatestToast == game.Game.I18nManager.GetText("toast_google_saved_games_manual_failed"), seconds: 0);
        host.Interfere = null;
        Assert.That(game.SaveTo(ProgressSource.Cloud), Is.EqualTo(ProgressStatus.Completed));
    }

    [Test]
    public void SigningOutLeavesTheCastleInTheCopy()
    {
        using var game = StartWithCopy(coins: 111);
        game.Game.Brick<Initializer>().CloudRegisterRequest!(false);
        game.Answer(Tag + "disconnect_info", "ui_button_disconnect");
        game.Answer(Tag + "disconnect_accept_info", "ui_button_apply");
        game.RunUntil(() => game.Ended);
        Assert.That(Path.Combine(game.Folder, ".cloudcache"), Does.Not.Exist);

        game.Reopen();
        game.Answer(Tag + "not_connected_info", "ui_button_login");
        EnterName(game, "anna", Phrase);
        game.AwaitStart();
        Assert.That(game.Stock("coins"), Is.EqualTo(111));
    }

    [Test]
    public void StartingOverErasesTheCopyAlsoOnTheComputerThatHasJustFetchedIt()
    {
        StartWithCopy(coins: 111).Dispose();
        using var game = HeadlessGame.Start(host.Setup());
        MoveIntoCopy(game);
        game.Restart();
        game.RunUntil(() => host.Envelopes("/account/switch").Any(sent => (string?)sent["aid"] == game.AccountId), seconds: 0);

        game.Execute(new ProgressShutdownNotification());
        game.Execute(new ProgressResetAllNotification());
        game.Reopen();
        game.Answer(Tag + "not_connected_info", "ui_button_login");
        EnterName(game, "anna", Phrase);
        game.AwaitStart();
        Assert.That(game.Stock("coins"), Is.Not.EqualTo(111));
    }

    [Test]
    public void StartingOverWhileTheHostIsAwayErasesTheCopyAtTheNextStart()
    {
        using var game = StartWithCopy(coins: 111);
        host.Fail("/google/reset");
        OptionsPages.Open(game, "reset");
        game.Window("popup_prompt_generic_apply_cancel_no_icon").Click("ok");
        game.RunUntil(() => game.Ended);

        game.Reopen();
        game.RunUntil(() => Dialogs.IsOpen && host.Envelopes("/google/reset").Count == 2, seconds: 1);
        host.Interfere = null;
        game.Answer("ui_warning_first_connection_info", "ui_warning_first_connection_button_retry");
        game.Answer(Tag + "not_connected_info", "ui_button_login");
        EnterName(game, "anna", Phrase);
        game.AwaitStart();
        Assert.That(game.Stock("coins"), Is.Not.EqualTo(111));

        host.Fail("/google/reset");
        game.Restart();
        Assert.That(host.Envelopes("/google/reset"), Has.Count.EqualTo(3), "the new castle's copy is left alone");
    }

    [Test]
    public void TheCopyIsLookedAtAfterGapsThatDoubleUntilThePlayerIsAsked()
    {
        using var game = StartWithCopy(coins: 111);
        ReopenPatiently(game);
        game.AwaitStart();
        var checks = game.Intercept<ProgressRecheckCloudNotification>();
        Assert.That(new[] { 1, 1, 1, 3, 1 }.Select(CountAfter).ToList(), Is.EqualTo([1, 1, 2, 2, 3]));

        var conflict = new ProgressSaveStatusChangedNotification { SaveStatus = ProgressStatus.Conflicted, ComparedMeta = new() };
        game.Game.Brick<Initializer>().CloudRegisterRequest!(true);
        game.Send(conflict);
        game.Answer(Tag + "not_connected_info", "ui_button_cancel");
        Assert.That(CountAfter(8), Is.EqualTo(4), "he was busy with another question");

        game.Send(conflict);
        game.Answer(Tag + "savegame_update_occurred_info", "ui_button_no");
        Assert.That(CountAfter(20), Is.EqualTo(4));

        int CountAfter(int halfMinutes)
        {
            for (int i = 0; i < halfMinutes; i++)
                game.Step(30.1f);
            return checks.Count;
        }
    }

    [Test]
    public void TheOptionsSignInAndThenOfferToSignOut()
    {
        using var game = HeadlessGame.Start(host.Setup());
        var options = OptionsPages.Open(game, "cloud_in");
        EnterName(game, "Anna", Phrase);
        AwaitConnection(game);
        game.Run(0.5);
        Assert.That(options.Has("cloud_in"), Is.False);
        options.Click("cloud_out");
        game.Answer(Tag + "disconnect_info", "ui_button_disconnect");
    }

    [Test]
    public void TheStartOffersTheCopyOnlyToAPlayerWhoIsFarEnough()
    {
        using var game = HeadlessGame.Start(host.Setup("[google]\ngameservices.storage.startprompt = yes"));
        Assert.That(Dialogs.IsOpen, Is.False);
        game.SetStock("level", 9);
        game.Reopen();
        game.AwaitStart();
        game.Answer(Tag + "not_connected_info", "ui_button_login");
        EnterName(game, "Anna", Phrase);
        AwaitConnection(game);
    }

    private static void SignIn(HeadlessGame game, string name = "Anna", string phrase = Phrase)
    {
        game.Game.Brick<Initializer>().CloudRegisterRequest!(true);
        game.Answer(Tag + "not_connected_info", "ui_button_login");
        EnterName(game, name, phrase);
    }

    private static void EnterName(HeadlessGame game, string name, string phrase)
    {
        game.Answer("copy_sign_in_name_info", "ui_button_apply", name);
        game.Answer("copy_sign_in_phrase_info", "ui_button_apply", phrase);
    }

    private static void AwaitConnection(HeadlessGame game) =>
        game.RunUntil(() => game.Setting(Setting.GoogleCloudToggle) == "True", seconds: 0);

    /// <summary>On a busy machine the cloud may need longer than a player is made to wait.</summary>
    private static void ReopenPatiently(HeadlessGame game)
    {
        game.Reopen();
        game.RunUntil(() => game.Game.Mvc.Model.Proxy<ProgressProxy>() != null);
        game.Game.Mvc.Model.RequireProxy<ProgressProxy>().ProgressManager.PatienceWithCloud = TimeSpan.FromMinutes(1);
    }

    /// <summary>The host was silent at the start, so 111 coins were loaded. Now the game offers the copy, which has 222.</summary>
    private HeadlessGame StartBehindTheCopy()
    {
        var game = StartWithCopy(coins: 111);
        game.Quit();
        string saves = Path.Combine(game.Folder, "progress"), earlier = Path.Combine(game.Folder, "earlier");
        Directory.CreateDirectory(earlier);
        foreach (string file in Directory.GetFiles(saves))
            File.Copy(file, Path.Combine(earlier, Path.GetFileName(file)));
        game.Restart();
        game.Mark(coins: 222, experience: 1);
        game.RunUntil(() => game.SaveTo(ProgressSource.Cloud) == ProgressStatus.Completed);
        game.LoseSaves();
        Directory.Move(earlier, saves);
        Preferences.Set("_settings_4501", ""); // as on a computer where nothing later was saved
        Preferences.Save();

        var speak = new TaskCompletionSource();
        host.Interfere = _ => speak.Task.Wait(TimeSpan.FromMinutes(1)) ? null : null;
        game.Restart();
        Assert.That(game.Stock("coins"), Is.EqualTo(111));

        speak.SetResult();
        var statuses = game.Listen<ProgressSaveStatusChangedNotification>();
        game.RunUntil(() =>
        {
            game.Execute(new ProgressRecheckCloudNotification());
            return statuses.Any(save => save.SaveStatus == ProgressStatus.Conflicted);
        }, seconds: 0);
        return game;
    }

    private static void MoveIntoCopy(HeadlessGame game)
    {
        SignIn(game);
        game.Answer(Tag + "savegame_exists_info", "ui_button_yes");
        game.Answer(Tag + "savegame_exists_cloud_inquire_info", "ui_button_apply");
        game.RunUntil(() => game.Ended);
    }

    private HeadlessGame StartWithCopy(long coins)
    {
        var game = HeadlessGame.Start(host.Setup());
        game.Mark(coins);
        SignIn(game);
        AwaitConnection(game);
        Assert.That(game.SaveTo(ProgressSource.Cloud), Is.EqualTo(ProgressStatus.Completed));
        return game;
    }
}
