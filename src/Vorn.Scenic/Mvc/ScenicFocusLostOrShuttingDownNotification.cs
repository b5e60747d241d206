namespace Vorn.Scenic;

/// <summary>The window was minimised, or the game ends.</summary>
public sealed class ScenicFocusLostOrShuttingDownNotification : CustomViewNotification<ScenicFocusLostOrShuttingDownNotification>;
