namespace Vorn.Scenic;

/// <summary>Takes a thing its tree away.</summary>
public sealed class ScenicTileObjectUnregisterBehaviourNotification
    : CustomViewNotification<ScenicTileObjectUnregisterBehaviourNotification>
{
    public required TileObjectItem TileObjectItem;
}
