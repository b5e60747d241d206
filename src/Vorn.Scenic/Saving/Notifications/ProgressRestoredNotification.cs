namespace Vorn.Scenic;

/// <summary>The next start loads the save of the back end.</summary>
public sealed class ProgressRestoredNotification : CustomViewNotification<ProgressRestoredNotification>;
