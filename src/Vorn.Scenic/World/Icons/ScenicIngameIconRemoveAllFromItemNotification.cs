namespace Vorn.Scenic;

/// <summary>Takes all icons from an item that stay until they are removed.</summary>
public sealed class ScenicIngameIconRemoveAllFromItemNotification : CustomViewNotification<ScenicIngameIconRemoveAllFromItemNotification>
{
    public required RootItem Item;
}
