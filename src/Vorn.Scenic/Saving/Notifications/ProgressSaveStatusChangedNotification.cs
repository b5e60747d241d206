namespace Vorn.Scenic;

/// <summary>A save begins or ends, or another one is further on.</summary>
public sealed class ProgressSaveStatusChangedNotification : CustomViewNotification<ProgressSaveStatusChangedNotification>
{
    public ProgressStatus SaveStatus;

    public ProgressSource Source;

    /// <summary>The save that is further on.</summary>
    public ProgressMeta? ComparedMeta;
}
