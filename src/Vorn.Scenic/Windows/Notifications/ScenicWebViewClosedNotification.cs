namespace Vorn.Scenic;

/// <summary>The player has left the page that the sender had asked for.</summary>
public sealed class ScenicWebViewClosedNotification : CustomViewNotification<ScenicWebViewClosedNotification>
{
    public object? Sender;
}
