namespace Vorn.Scenic;

/// <summary>This thing has found its place, or is gone.</summary>
public sealed class ScenicTileObjectEditItemFinishedNotification : CustomViewNotification<ScenicTileObjectEditItemFinishedNotification>
{
    public required TileObjectItem Item;
}
