namespace Tormelin.Tests;

/// <summary>Which of two castles the player gets.</summary>
public sealed partial class CloudTest
{
    [TestCase("ui_button_yes", "accept_info", "ui_button_yes", 111)]
    [TestCase("ui_button_no", "cancel_info", "ui_button_apply", 222)]
    public void APlayerWhoKeptHisOwnCastleIsAskedAtTheNextStart(string button, string confirmation, string confirm, long coins)
    {
        StartWithCopy(coins: 111).Dispose();
        using var game = HeadlessGame.Start(host.Setup());
        game.Mark(coins: 222);
        SignIn(game);
        game.Answer(Tag + "savegame_exists_info", "ui_button_no");
        game.Answer(Tag + "savegame_exists_local_inquire_info", "ui_button_yes");

        ReopenPatiently(game);
        game.Answer(Tag + "not_connected_conflict_info", button);
        game.Answer(Tag + "not_connected_conflict_" + confirmation, confirm);
        game.AwaitStart();
        Assert.That(game.Stock("coins"), Is.EqualTo(coins));
    }

    [Test]
    public void ACastleThatWasPlayedOnTwoComputersIsNeverReplacedUnasked()
    {
        using var home = StartWithCopy(coins: 111);
        home.Quit();
        using var office = HeadlessGame.Start(host.Setup());
        MoveIntoCopy(office);
        office.Restart();
        office.Mark(coins: 222, experience: 1);
        office.Quit();
        home.Restart();
        home.Mark(coins: 333, experience: 2);
        Assert.That(home.SaveTo(ProgressSource.Cloud), Is.EqualTo(ProgressStatus.Completed));
        home.Quit();

        // The office keeps its own castle. The copy that it has decided about is then replaced without another question.
        ReopenPatiently(office);
        office.RunUntil(() => Dialogs.ShownText != null);
        string question = Dialogs.ShownText!.Replace('\u00A0', ' ');
        Assert.That(question, Does.Contain("level 1, 2 experience. Here: level 1, 1."));
        office.Answer(Tag + "not_connected_conflict_info", "ui_button_no");
        office.Answer(Tag + "not_connected_conflict_cancel_info", "ui_button_apply");
        office.AwaitStart();
        Assert.That(office.Stock("coins"), Is.EqualTo(222));
        Assert.That(office.SaveTo(ProgressSource.Cloud), Is.EqualTo(ProgressStatus.Completed));
        office.Quit();

        // At home the copy is out of reach at the start, so that the question comes when it would be replaced.
        host.Fail("/google/requestdownload");
        ReopenPatiently(home);
        home.AwaitStart();
        host.Interfere = null;
        home.Execute(new ProgressSaveCloudNotification());
        home.Answer(Tag + "savegame_exists_info", "ui_button_cancel");
        home.Execute(new ProgressSaveCloudNotification());
        home.Answer(Tag + "savegame_exists_info", "ui_button_yes");
        home.Answer(Tag + "savegame_exists_cloud_inquire_info", "ui_button_apply");
        home.RunUntil(() => home.Ended);
        Assert.That(Directory.GetFiles(Path.Combine(home.Folder, "progress", "given-up", "1")), Is.Not.Empty);

        // From here on both play the same castle in turn.
        foreach (var game in new[] { home, office, home })
        {
            ReopenPatiently(game);
            game.AwaitStart();
            Assert.That((game.Stock("coins"), Dialogs.IsOpen), Is.EqualTo((222, false)));
            game.Mark(coins: 222, experience: 1);
            Assert.That(game.SaveTo(ProgressSource.Cloud), Is.EqualTo(ProgressStatus.Completed));
            game.Quit();
        }
    }

    /// <summary>What he has there is his own castle, although he went on from it while the service or the sign-in was lost.</summary>
    [Test]
    public void WhoHasOneComputerIsNeverAskedAboutHisCopy([Values] bool loseSignIn)
    {
        using var game = StartWithCopy(coins: 111);
        game.Mark(coins: 222, experience: 1);
        game.Mark(coins: 223, experience: 1);
        Assert.That(game.SaveTo(ProgressSource.Cloud), Is.EqualTo(ProgressStatus.Completed));
        game.Quit();
        if (loseSignIn)
        {
            Preferences.Set("_cloudToken", "");
            Preferences.Save();
            game.Reopen();
            game.Answer(Tag + "not_connected_info", "ui_button_cancel");
            game.Answer(Tag + "not_connected_cancel_inquire_info", "ui_button_apply");
            game.AwaitStart();
        }
        else
        {
            host.Fail("/");
            game.Restart();
            host.Interfere = null;
        }

        game.Mark(coins: 333, experience: 1);
        if (loseSignIn)
            SignIn(game);
        else
            Assert.That(game.SaveTo(ProgressSource.Cloud), Is.EqualTo(ProgressStatus.Completed));
        game.Run(1);
        Assert.That((Dialogs.ShownText, game.Stock("coins")), Is.EqualTo(((string?)null, 333L)));
    }

    [Test]
    public void TheCastleThatThePlayerKeepsComesBeforeTheCopyAtTheNextStart()
    {
        using var game = StartBehindTheCopy();
        game.Answer(Tag + "savegame_update_occurred_info", "ui_button_no");
        game.Answer(Tag + "savegame_update_occurred_cancel_info", "ui_button_cancel");
        game.Answer(Tag + "savegame_update_occurred_info", "ui_button_no");
        game.Answer(Tag + "savegame_update_occurred_cancel_info", "ui_button_apply");
        ReopenPatiently(game);
        game.AwaitStart();
        Assert.That((game.Stock("coins"), Dialogs.IsOpen), Is.EqualTo((111, false)));
    }

    [Test]
    public void AnEarlierStateThatIsFetchedByItsCodeComesBeforeTheCopy()
    {
        using var game = StartWithCopy(coins: 111);
        game.SaveTo(ProgressSource.Remote);
        game.Mark(coins: 222, experience: 1);
        Assert.That(game.SaveTo(ProgressSource.Cloud), Is.EqualTo(ProgressStatus.Completed));
        var restored = game.Listen<ProgressRestoredNotification>();
        game.EnterCode(game.AskForCode().Code!);
        game.RunUntil(() => restored.Count > 0, seconds: 1);
        ReopenPatiently(game);
        game.AwaitStart();
        Assert.That(game.Stock("coins"), Is.EqualTo(111));
    }

    /// <summary>The copy still belongs to the castle that was there before, and may be further on.</summary>
    [Test]
    public void BetweenTheCopyAndAnotherCastleThatIsFetchedByItsCodeThePlayerChooses()
    {
        string code;
        using (var other = HeadlessGame.Start(host.Setup()))
        {
            other.Mark(coins: 333);
            other.SaveTo(ProgressSource.Remote);
            code = other.AskForCode().Code!;
        }

        using var game = StartWithCopy(coins: 111);
        game.Mark(coins: 111, experience: 3);
        Assert.That(game.SaveTo(ProgressSource.Cloud), Is.EqualTo(ProgressStatus.Completed));
        var restored = game.Listen<ProgressRestoredNotification>();
        game.EnterCode(code);
        game.RunUntil(() => restored.Count > 0, seconds: 1);
        ReopenPatiently(game);
        game.Answer(Tag + "not_connected_conflict_info", "ui_button_no");
        game.Answer(Tag + "not_connected_conflict_cancel_info", "ui_button_apply");
        game.AwaitStart();
        Assert.That(game.Stock("coins"), Is.EqualTo(333));
    }

    [TestCase("/nothing")]
    [TestCase("/account/create")]
    [TestCase("/google/requestdownload")]
    public void AnotherNameAtTheStartBeginsANewCastle(string failingPath)
    {
        using var game = StartWithCopy(coins: 111);
        Assert.That(game.SaveTo(ProgressSource.Remote), Is.EqualTo(ProgressStatus.Completed));
        game.Quit();
        Preferences.Set("_cloudToken", "");
        Preferences.Save();
        game.Reopen();
        game.Answer(Tag + "not_connected_info", "ui_button_login");
        EnterName(game, "Berta", Phrase);
        game.RunUntil(() => Dialogs.IsOpen, seconds: 1);
        host.Fail(failingPath);
        game.Answer(Tag + "conflicted_account_info", "ui_button_yes");
        if (failingPath != "/nothing")
        {
            game.RunUntil(() => Dialogs.IsOpen, seconds: 1);
            host.Interfere = null;
            game.Answer("ui_alert_progress_unreachable_info", "ui_alert_progress_busy_button_retry");
        }

        game.AwaitStart();
        string account = game.AccountId;
        game.Restart();
        Assert.That((game.Stock("coins") != 111, game.AccountId), Is.EqualTo((true, account)));
        Assert.That(Directory.GetFiles(Path.Combine(game.Folder, "progress", "given-up", "1")), Is.Not.Empty);
    }
}
