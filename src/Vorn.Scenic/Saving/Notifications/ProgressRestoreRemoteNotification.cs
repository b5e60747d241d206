namespace Vorn.Scenic;

/// <summary>Replaces the saves of this computer by that of the back end. The sender ends the game afterwards.</summary>
public sealed class ProgressRestoreRemoteNotification : CustomControllerNotification<ProgressRestoreRemoteNotification>;
