namespace Vorn.Scenic;

/// <summary>An item is shown by another object than before.</summary>
public sealed class ScenicDisplayObjectChangedNotification : CustomViewNotification<ScenicDisplayObjectChangedNotification>
{
    public required RootItem Item;

    public required IDisplayObject DisplayObject;
}
