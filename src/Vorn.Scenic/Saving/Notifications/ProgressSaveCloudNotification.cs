namespace Vorn.Scenic;

/// <summary>
/// Saves a copy in the cloud, always: that nothing has changed since the last autosave says nothing about the copy. Play of another
/// computer is not replaced without a question.
/// </summary>
public sealed class ProgressSaveCloudNotification : CustomControllerNotification<ProgressSaveCloudNotification>;
