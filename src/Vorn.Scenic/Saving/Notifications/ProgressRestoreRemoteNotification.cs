namespace Vorn.Scenic;

/// <summary>Replaces the saves of this computer by that of the back end. Whoever asked for it ends the game then.</summary>
public sealed class ProgressRestoreRemoteNotification : CustomControllerNotification<ProgressRestoreRemoteNotification>;
