namespace Vorn.Scenic;

/// <summary>Saves and ends the game in order; anybody may execute it.</summary>
public sealed class ScenicViewShutdownInvokeNotification : CustomControllerNotification<ScenicViewShutdownInvokeNotification>;
