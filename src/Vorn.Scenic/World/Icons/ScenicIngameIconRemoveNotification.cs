namespace Vorn.Scenic;

/// <summary>Takes one icon from an item.</summary>
public sealed class ScenicIngameIconRemoveNotification : CustomViewNotification<ScenicIngameIconRemoveNotification>
{
    public required RootItem Item;

    public string? IconId;
}
