namespace Vorn.Scenic;

/// <summary>A save has ended, well or not.</summary>
public sealed class ProgressSavedNotification : CustomViewNotification<ProgressSavedNotification>
{
    public required ProgressResult Result;

    public Exception? LastError;
}
