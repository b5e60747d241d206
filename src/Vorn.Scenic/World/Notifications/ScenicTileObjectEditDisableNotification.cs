namespace Vorn.Scenic;

/// <summary>The player moves nothing any more.</summary>
public sealed class ScenicTileObjectEditDisableNotification : CustomViewNotification<ScenicTileObjectEditDisableNotification>;
