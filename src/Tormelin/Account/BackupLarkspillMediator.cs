namespace Tormelin;

/// <summary>Asks for the code of a castle that is to be fetched. <see cref="ScenicAccountMediator"/> acts on the answer.</summary>
public sealed class BackupLarkspillMediator : ScenicMediator<BackupLarkspillMediator>
{
    public override void OnRegister() => View.RegisterObserver(this, [ScenicDefaultCustomEventNotification.ID]);

    public override void HandleNotification(IViewNotification notification)
    {
        if (notification is ScenicDefaultCustomEventNotification { Parameter: "OpenBackupCodeRequest" })
            Controller.ExecuteCommand(new SocialLoginNotification { Network = SocialNetwork.Larkspill });
    }
}
