namespace Vorn.Scenic;

/// <summary>Copies the saves of this computer to the place of the day.</summary>
public sealed class ProgressBackupLocalNotification : CustomControllerNotification<ProgressBackupLocalNotification>;
