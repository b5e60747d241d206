namespace Vorn.Scenic;

/// <summary>Nothing is saved from now on.</summary>
public sealed class ProgressShutdownNotification : CustomControllerNotification<ProgressShutdownNotification>
{
    /// <summary>Saves once more before.</summary>
    public bool ForceSave;
}
