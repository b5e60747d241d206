namespace Vorn.Scenic;

/// <summary>Removes all saves of a store.</summary>
public sealed class ProgressResetNotification : CustomControllerNotification<ProgressResetNotification>
{
    public ProgressSource Source;
}
