namespace Vorn.Scenic;

/// <summary>The player begins to move things.</summary>
public sealed class ScenicTileObjectEditEnableNotification : CustomViewNotification<ScenicTileObjectEditEnableNotification>;
