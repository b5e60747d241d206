namespace Vorn.Scenic;

/// <summary>Saves a copy in the cloud.</summary>
public sealed class ProgressSaveCloudNotification : CustomControllerNotification<ProgressSaveCloudNotification>
{
    /// <inheritdoc cref="ProgressSaveNotification.ForceSave"/>
    public bool ForceSave = true;
}
