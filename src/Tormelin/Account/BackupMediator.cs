namespace Tormelin;

/// <summary>Stores the castle on the back end: when the player wants it, and silently at the start if the last copy is old.</summary>
public sealed class BackupMediator(string asset) : UploadMediatorBase<BackupMediator>(asset)
{
    private const long AutoBackupLevelCap = 10, BackupInterval = 48 * TimeSpan.TicksPerHour;

    private bool generateCode;
    private ProgressStatus progressStatus;

    public override void OnRegister() => View.RegisterObserver(
        this, [ScenicDefaultCustomEventNotification.ID, ProgressSaveStatusChangedNotification.ID, ViewStartedNotification.ID]);

    public override void HandleNotification(IViewNotification notification)
    {
        switch (notification)
        {
            case ScenicDefaultCustomEventNotification { Parameter: "OpenBackupUploadWithCode" or "OpenBackupUpload" } request:
                generateCode = request.Parameter == "OpenBackupUploadWithCode";
                Open();
                break;
            case ProgressSaveStatusChangedNotification { Source: ProgressSource.Remote } save when ViewComponent != null:
                progressStatus = save.SaveStatus;
                // Until the code is there, the window goes on waiting.
                if (progressStatus == ProgressStatus.Completed && generateCode)
                    RequestCode();
                else
                    ShowStatus(progressStatus);
                break;
            case ViewStartedNotification when IsBackupDue():
                Controller.ExecuteCommand(new ProgressBackupRemoteNotification { Silent = true });
                break;
        }
    }

    protected override void HandleEvent(object? sender, ViewEventArguments arguments)
    {
        switch (arguments)
        {
            case { StringParameter: "UploadProgress" }:
                Upload();
                break;
            case { StringParameter: "SendMail" }:
                BeginMail("ui_native_backup_restore_mail_subject", "ui_native_backup_restore_mail_body", []);
                break;
            case { Event: ViewEventAction.Back } when progressStatus != ProgressStatus.Pending:
            case { Event: ViewEventAction.Close }:
                Close();
                break;
        }
    }

    protected override void Close()
    {
        progressStatus = ProgressStatus.Unknown;
        base.Close();
    }

    // The last one lies ahead if the clock was wrong then.
    private bool IsBackupDue() =>
        Model.RequireProxy<PlayerProxy>().GetLevel() >= AutoBackupLevelCap && Math.Abs(
            Facade.ItemManager.CurrentTick - (long)Facade.SettingManager.GetValue(Setting.LastProgressSavedRemote)!) >= BackupInterval;
}
