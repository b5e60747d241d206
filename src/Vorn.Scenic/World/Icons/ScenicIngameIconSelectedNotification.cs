namespace Vorn.Scenic;

/// <summary>The player has tapped an icon.</summary>
public sealed class ScenicIngameIconSelectedNotification : CustomViewNotification<ScenicIngameIconSelectedNotification>
{
    public required IDisplayObject Icon;

    /// <summary>The item below it, if any.</summary>
    public RootItem? Parent;

    public string? Id;
}
