namespace Tormelin;

/// <summary>
/// Tells the player when his castle can't be saved, is being fetched or has arrived, and looks now and then whether the copy in the
/// cloud is further on. A failed save is tried again by the game itself, and at once if he wants it.
/// </summary>
/// <param name="asset">The window that covers the game while a castle is fetched.</param>
/// <param name="progressChangedRequestDelegate">Asks which castle stays, if it can now; none without a cloud.</param>
public sealed class ScenicProgressMediator(
    string asset, UpdateHandler updateHandler, Func<ProgressMeta, bool>? progressChangedRequestDelegate)
    : ScenicMediator<ScenicProgressMediator>
{
    // A single failure can be a virus scanner's doing. While saving keeps failing, the notice returns every few minutes.
    private const int FirstNotice = 2, FailuresPerNotice = 10;

    private const float CloudRecheckStartIntervalInSeconds = 30;

    private ScenicUISimpleViewComponent? viewComponent;
    private ProgressStatus status;
    private long nextCloudCheckTick;
    private double cloudRecheckIntervalInSeconds;
    private int failures;
    private bool isAsked, isTold, invokedShutdown, started;

    public override void OnRegister() => View.RegisterObserver(
        this,
        [
            ProgressRestoreStatusChangedNotification.ID, ProgressRestoredNotification.ID, ProgressSaveStatusChangedNotification.ID,
            ProgressCloudConnectStatusChangedNotification.ID, ViewStartedNotification.ID,
        ]);

    public override void Load()
    {
        viewComponent = new(Facade, asset);
        viewComponent.OnLoadCompleteEvent += OnViewComponentReady;
        viewComponent.OnLoadFailedEvent += OnViewComponentReady;
        HandleStatusChanged(status);
        viewComponent.Load();
    }

    public override void Unload()
    {
        updateHandler.Unregister(RecheckCloud);
        viewComponent?.Dispose();
        viewComponent = null;
        base.Unload();
    }

    public override void HandleNotification(IViewNotification notification)
    {
        if (invokedShutdown)
            return;

        switch (notification)
        {
            case ProgressRestoreStatusChangedNotification restore:
                HandleStatusChanged(restore.RestoreStatus);
                break;
            case ProgressRestoredNotification:
                TellOfRestoredSave();
                break;
            case ProgressSaveStatusChangedNotification { SaveStatus: ProgressStatus.Conflicted, ComparedMeta: { } other }:
                // Unasked, he would find the copy's castle at the next start.
                if (progressChangedRequestDelegate?.Invoke(other) == true)
                    updateHandler.Unregister(RecheckCloud);
                break;
            case ProgressSaveStatusChangedNotification { Source: ProgressSource.Local } save:
                HandleLocalSave(save);
                break;
            case ProgressCloudConnectStatusChangedNotification { Status: true } when progressChangedRequestDelegate != null:
                ScheduleRecheck(CloudRecheckStartIntervalInSeconds);
                updateHandler.Register(RecheckCloud, CloudRecheckStartIntervalInSeconds, CloudRecheckStartIntervalInSeconds, 0);
                break;
            case ProgressCloudConnectStatusChangedNotification { Status: false }:
                updateHandler.Unregister(RecheckCloud);
                break;
            case ViewStartedNotification:
                started = true;
                break;
        }
    }

    private void HandleStatusChanged(ProgressStatus restoreStatus)
    {
        status = restoreStatus;
        DisplayProgress(status == ProgressStatus.Pending);
    }

    private void DisplayProgress(bool active) => viewComponent?.SetActive(active);

    private void ScheduleRecheck(double seconds)
    {
        cloudRecheckIntervalInSeconds = seconds;
        nextCloudCheckTick = Facade.ItemManager.CurrentTick + TimeSpan.FromSeconds(seconds).Ticks;
    }

    private void RecheckCloud(float elapsed)
    {
        if (!started || Facade.ItemManager.CurrentTick < nextCloudCheckTick)
            return;

        ScheduleRecheck(cloudRecheckIntervalInSeconds * 2);
        Controller.ExecuteCommand(new ProgressRecheckCloudNotification());
    }

    private void TellOfRestoredSave()
    {
        var texts = Facade.I18nManager;
        I18nPlaceholders values = new()
        {
            { "title", texts.GetFormatted("ui_alert_progress_loaded_title") },
            { "message", texts.GetFormatted("ui_alert_progress_loaded_info") },
            { "button_cancel", texts.GetFormatted("ui_button_apply") },
        };
        var settings = new ScenicUISimpleViewComponent.Settings(null, values, ShutDown, [new("icon_checked04")]);
        View.SendNotification(
            new ScenicOpenPromptNotification(new ScenicUISimpleViewComponent(Facade, "popup_prompt_generic_cancel_no_icon", settings)));
    }

    private void ShutDown(object? sender, ViewEventArguments answer)
    {
        invokedShutdown = true;
        DisplayProgress(true);
        Controller.ExecuteCommand(new ScenicViewShutdownInvokeNotification());
    }

    private void HandleLocalSave(ProgressSaveStatusChangedNotification save)
    {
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
