namespace Tormelin;

/// <summary><see cref="ViewEventAction.Open"/> opens the storeroom; "activeInventoryID" in the data names the first store.</summary>
public sealed class ScenicInventoryEventNotification : ScenicCustomEventNotification<ScenicInventoryEventNotification>;
