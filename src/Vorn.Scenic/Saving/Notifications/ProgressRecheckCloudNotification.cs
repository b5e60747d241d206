namespace Vorn.Scenic;

/// <summary>Reports a conflict if the cloud holds a save that is further on.</summary>
public sealed class ProgressRecheckCloudNotification : CustomControllerNotification<ProgressRecheckCloudNotification>;
