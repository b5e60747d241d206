namespace Vorn.Scenic;

/// <summary>From now on the game saves by itself.</summary>
public sealed class ProgressStartupNotification : CustomControllerNotification<ProgressStartupNotification>;
