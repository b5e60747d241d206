namespace Vorn.Scenic;

/// <summary>The world is there.</summary>
public sealed class ProgressLoadedNotification : CustomViewNotification<ProgressLoadedNotification>;
