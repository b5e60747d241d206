namespace Vorn.Scenic;

/// <summary>A copy of the save has been made.</summary>
public sealed class ProgressBackupedNotification : CustomViewNotification<ProgressBackupedNotification>;
