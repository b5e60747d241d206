namespace Vorn.Scenic;

/// <summary>Saves a copy on the back end.</summary>
public sealed class ProgressBackupRemoteNotification : CustomControllerNotification<ProgressBackupRemoteNotification>
{
    /// <summary>The player hears nothing of it.</summary>
    public bool Silent;
}
