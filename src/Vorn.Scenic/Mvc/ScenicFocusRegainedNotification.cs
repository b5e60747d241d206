namespace Vorn.Scenic;

/// <summary>The window is back on the screen.</summary>
public sealed class ScenicFocusRegainedNotification : CustomViewNotification<ScenicFocusRegainedNotification>;
