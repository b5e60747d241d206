namespace Vorn.Scenic;

/// <summary>Passes something the player did in one window on to everybody.</summary>
public sealed class ScenicDefaultCustomEventNotification : ScenicCustomEventNotification<ScenicDefaultCustomEventNotification>;
