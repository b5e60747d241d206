namespace Vorn.Scenic;

/// <summary>Removes all saves everywhere.</summary>
public sealed class ProgressResetAllNotification : CustomControllerNotification<ProgressResetAllNotification>;
