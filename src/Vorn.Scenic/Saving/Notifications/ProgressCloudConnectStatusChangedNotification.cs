namespace Vorn.Scenic;

/// <summary>The player has decided about the copy in the cloud.</summary>
public sealed class ProgressCloudConnectStatusChangedNotification : CustomViewNotification<ProgressCloudConnectStatusChangedNotification>
{
    /// <summary>Absent while it is open.</summary>
    public bool? Status;
}
