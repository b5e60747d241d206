namespace Vorn.Scenic;

/// <summary>Saves on this computer before the sender goes on.</summary>
public sealed class ProgressSaveNotification : CustomControllerNotification<ProgressSaveNotification>
{
    /// <summary>Otherwise only if anything has changed.</summary>
    public bool ForceSave = true;
}
