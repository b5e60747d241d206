namespace Tormelin;

/// <summary>
/// When the back end says that another build replaces this one, helps the player to take his castle along. The window stays until
/// the game ends.
/// </summary>
/// <param name="triggerVersionCode">The version that the back end announces to say so.</param>
/// <param name="storeUrl">Where the other build is found, for the letter; may be empty.</param>
public sealed class MigrationMediator(string referrer, int triggerVersionCode, string storeUrl)
    : UploadMediatorBase<MigrationMediator>("popup_migration")
{
    /// <summary>A login is on its way.</summary>
    private bool isBusy;

    public override void OnRegister() => View.RegisterObserver(
        this, [RemoteSessionRequestedNotification.ID, ProgressSaveStatusChangedNotification.ID, RemoteAccountConnectedNotification.ID]);

    public override void HandleNotification(IViewNotification notification)
    {
        switch (notification)
        {
            case RemoteSessionRequestedNotification { Result: RemoteResult.OK, Session: { } session }
                when session.CurrentVersionCode == triggerVersionCode:
                Open();
                break;
            case ProgressSaveStatusChangedNotification { Source: ProgressSource.Remote } save:
                ShowStatus(save.SaveStatus);
                break;
            case RemoteAccountConnectedNotification:
                isBusy = false;
                ViewComponent?.Refresh();
                break;
        }
    }

    protected override void HandleEvent(object? sender, ViewEventArguments arguments)
    {
        switch (arguments.StringParameter)
        {
            case "RegisterFacebook" when !isBusy:
                isBusy = true;
                Controller.ExecuteCommand(new SocialLoginNotification { Network = SocialNetwork.Facebook });
                break;
            case "RegisterLarkspill" when !isBusy && !AwaitsCode:
                RequestCode();
                break;
            case "UploadSavegame" when !isBusy:
                Upload();
                break;
            case "QuitApplication":
                Controller.ExecuteCommand(new ScenicViewShutdownInvokeNotification());
                break;
            case "OpenStore":
                Facade.ApplicationContext.OpenMarket(referrer);
                break;
            case "SendMail":
                BeginMail(
                    "ui_native_migration_mail_subject",
                    storeUrl.Length > 0 ? "ui_native_migration_mail_body" : "ui_native_backup_restore_mail_body",
                    new() { ["store_url"] = storeUrl });
                break;
        }
    }
}
