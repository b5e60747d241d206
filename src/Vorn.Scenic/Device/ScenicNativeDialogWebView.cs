using Common.Logging;

namespace Vorn.Scenic;

/// <summary>
/// Shows the game's own pages in a window and pages of the web in the player's browser. Addresses may come from outside, so nothing
/// else passes.
/// </summary>
public sealed class ScenicNativeDialogWebView(ScenicViewProxy facade) : IDisposable
{
    private ScenicUISimpleViewComponent? reader;

    /// <summary>Once for each <see cref="Open"/>: when the reader is closed, and at once for every other address.</summary>
    public event Action? WebViewClosedEvent;

    /// <returns>False for what is no page of the web.</returns>
    public static bool OpenInBrowser(string url)
    {
        if (Uri.TryCreate(url, UriKind.Absolute, out var address)
            && (address.Scheme == Uri.UriSchemeHttp || address.Scheme == Uri.UriSchemeHttps))
        {
            Application.OpenAddress(address.AbsoluteUri);
            return true;
        }

        if (url.Length > 0)
            Log.Error("Web", "\"{0}\" is no page of the web and stays closed.", url.Split('?')[0]);
        return false;
    }

    /// <returns>False for what is no page.</returns>
    public bool Open(string url)
    {
        if (GamePage.Load(url) is not { } page)
        {
            bool isOpened = OpenInBrowser(url);
            OnDismissingViewControllerEvent();
            return isOpened;
        }

        Dispose();
        string window = page.Name == "news" ? "popup_newspaper" : "popup_page_reader";
        reader = new(facade, window, new(I18NPlaceholders: new() { { "title", page.Title }, { "page", url } }));
        reader.OnEvent += (_, _) => OnDismissingViewControllerEvent();
        reader.OnLoadFailedEvent += _ => OnDismissingViewControllerEvent();
        // Until it is there, a double click would bring up two.
        facade.WindowManager.AddPendingLoad(this);
        reader.OnLoadCompleteEvent += _ => facade.WindowManager.RemovePendingLoad(this);
        reader.Load();
        return true;
    }

    public void OnDismissingViewControllerEvent()
    {
        Dispose();
        WebViewClosedEvent?.Invoke();
    }

    public void Dispose()
    {
        reader?.Dispose();
        reader = null;
        facade.WindowManager.RemovePendingLoad(this);
    }
}
