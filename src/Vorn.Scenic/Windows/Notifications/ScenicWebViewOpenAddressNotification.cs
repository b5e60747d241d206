namespace Vorn.Scenic;

/// <summary>Shows a page of the web.</summary>
public sealed class ScenicWebViewOpenAddressNotification : CustomViewNotification<ScenicWebViewOpenAddressNotification>
{
    /// <summary>Empty for the usual page.</summary>
    public string Url = "";

    /// <summary>Whether an earlier copy of the page may be shown.</summary>
    public bool Cache;

    public object? Sender;

    /// <summary>The player has left the page.</summary>
    public Action? ClosedEvent;
}
