namespace Tormelin;

/// <summary>Tells the player when his castle can't be saved. The game tries again by itself, and at once if he wants it to.</summary>
public sealed class ScenicProgressMediator : ScenicMediator<ScenicProgressMediator>
{
    // A single failure can be a virus scanner's doing. While saving keeps failing, the notice returns every few minutes.
    private const int FirstNotice = 2, FailuresPerNotice = 10;

    private int failures;
    private bool isAsked, isTold;

    public override void OnRegister() => View.RegisterObserver(this, [ProgressSaveStatusChangedNotification.ID]);

    public override void HandleNotification(IViewNotification notification)
    {
        if (notification is not ProgressSaveStatusChangedNotification { Source: ProgressSource.Local } save)
            return;

        if (save.SaveStatus == ProgressStatus.Failed && !isAsked && ++failures % FailuresPerNotice == FirstNotice)
        {
            Ask();
        }
        else if (save.SaveStatus == ProgressStatus.Completed)
        {
            if (isTold)
                Dialogs.ShowToast(Facade.I18nManager.GetText("toast_google_saved_games_manual_succeeded"));
            (failures, isTold) = (0, false);
        }
    }

    private void Ask()
    {
        var texts = Facade.I18nManager;
        isAsked = isTold = true;
        Dialogs.Choice(
            "",
            texts.GetText("ui_alert_progress_unsaved_info"),
            [texts.GetText("ui_warning_first_connection_button_retry"), texts.GetText("ui_alert_progress_unsaved_button")],
            button =>
            {
                isAsked = false;
                if (button != 0)
                    return;

                failures = FirstNotice - 1; // if this try fails too, the player is told at once
                Controller.ExecuteCommand(new ProgressSaveNotification());
            });
    }
}
