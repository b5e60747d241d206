/*
 * Plays scripted button presses through ProgressPromptHandler and checks which tree event comes
 * out. A fake dialog stands in for the screen and presses at once, so a whole chain of dialogs has
 * finished when the display call returns. The level checks use the thresholds that SavedGame
 * defines.
 */
using Common.Tree;
using static Vorn.Scenic.ProgressPrompt;

namespace Vorn.Scenic.Tests;

/// <summary>Which buttons lead to which answer. The texts are not loaded, so their names are shown.</summary>
internal sealed class PromptTest : SaveFolderFixture
{
    /// <summary>
    /// One caption is pressed per dialog, and null means that no event is given. Cancelling a
    /// confirmation does not end the prompt: after yes and cancel, the load choice still takes no
    /// and apply before it answers.
    /// </summary>
    [TestCase(ConnectCloud, "ui_button_login", nameof(ApplyEvent))]
    [TestCase(ConnectCloud, "ui_button_cancel", nameof(CancelEvent))]
    [TestCase(DisconnectCloud, "ui_button_no", null)]
    [TestCase(DisconnectCloud, "ui_button_disconnect ui_button_apply", nameof(LogoutEvent))]
    [TestCase(ProgressLoadSource, "ui_button_yes ui_button_yes", nameof(RemoveEvent))]
    [TestCase(ProgressLoadSource, "ui_button_yes ui_button_cancel ui_button_no ui_button_apply", nameof(ApplyEvent))]
    [TestCase(ProgressRegisterSource, "ui_button_yes ui_button_apply", nameof(RemoveEvent))]
    [TestCase(ProgressRegisterSource, "ui_button_no ui_button_yes", nameof(ApplyEvent))]
    [TestCase(ProgressRegisterSource, "ui_button_yes ui_button_cancel ui_button_cancel", nameof(CancelEvent))]
    [TestCase(ProgressReset, "ui_button_yes", nameof(ApplyEvent))]
    [TestCase(HintOffline, "ui_button_apply", null)]
    public void ButtonsLeadToAnAnswer(ProgressPrompt prompt, string buttons, string? answer)
    {
        using var game = new SavedGame(Folder);
        var pressed = new Queue<string>(buttons.Split(' '));
        // A caption that the dialog does not offer is pressed as -1, and a dialog beyond the
        // script makes Dequeue throw.
        var handler = new ProgressPromptHandler(
            game.Mvc, new I18nManager(), "google_cloud", (_, captions, press) => press(Array.IndexOf(captions, pressed.Dequeue())));
        IBehaviourTreeEvent? given = null;
        handler.DisplayPrompt(prompt, treeEvent => given = treeEvent, null, null);
        // An empty queue proves that no expected dialog was skipped, and the handler must be free
        // for the next prompt.
        Assert.That((pressed.Count, given?.GetType().Name, handler.IsBusy), Is.EqualTo((0, answer, false)));
    }

    [TestCase(0, typeof(ApplyEvent))]
    [TestCase(1, typeof(CancelEvent))]
    public void AResetCanBeAskedForOnceMore(int button, Type answer)
    {
        IBehaviourTreeEvent? given = null;
        new ProgressPromptHandler(new MvcHandler(), new I18nManager(), "google_cloud", (_, _, press) => press(button))
            .DisplayProgressResetAccept(treeEvent => given = treeEvent, []);
        Assert.That(given, Is.TypeOf(answer));
    }

    /// <summary>Thresholds of 100 and 300: exactly reaching one gives the new level.</summary>
    [TestCase(99, 1, 99)]
    [TestCase(100, 2, 100)]
    [TestCase(301, 3, 1)]
    public void ExperienceBecomesALevel(long experience, int level, long relative)
    {
        using var game = new SavedGame(Folder);
        var handler = new ProgressPromptHandler(game.Mvc, new I18nManager(), "");
        // At exactly 100 the level is already 2 while the relative value still counts from zero;
        // 301 counts from 300 and gives 1.
        Assert.That((handler.GetLevelByXp(experience), handler.GetRelativeXp(experience)), Is.EqualTo((level, relative)));
    }
}
