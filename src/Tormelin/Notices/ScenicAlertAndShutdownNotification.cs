namespace Tormelin;

/// <summary>Tells the player that the game can't go on, and ends it when he has read that.</summary>
public sealed class ScenicAlertAndShutdownNotification : CustomViewNotification<ScenicAlertAndShutdownNotification>;
