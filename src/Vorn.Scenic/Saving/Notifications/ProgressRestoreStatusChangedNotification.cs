namespace Vorn.Scenic;

/// <summary>The save of the back end is being fetched, or has been.</summary>
public sealed class ProgressRestoreStatusChangedNotification : CustomViewNotification<ProgressRestoreStatusChangedNotification>
{
    public ProgressStatus RestoreStatus;
}
