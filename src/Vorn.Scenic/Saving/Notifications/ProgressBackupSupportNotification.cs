namespace Vorn.Scenic;

/// <summary>Sends the saves of this computer to those who help the player.</summary>
public sealed class ProgressBackupSupportNotification : CustomControllerNotification<ProgressBackupSupportNotification>;
