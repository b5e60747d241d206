using Common.Logging;

namespace Vorn.Scenic;

/// <summary>Shows pages of the web in the player's browser. Addresses may come from outside, so nothing else passes.</summary>
public static class ScenicNativeDialogWebView
{
    /// <returns>False for what is no page.</returns>
    public static bool Open(string url)
    {
        if (Uri.TryCreate(url, UriKind.Absolute, out var address)
            && (address.Scheme == Uri.UriSchemeHttp || address.Scheme == Uri.UriSchemeHttps))
        {
            Application.OpenAddress(address.AbsoluteUri);
            return true;
        }

        if (url.Length > 0)
            Log.Error("Web", "\"{0}\" is no page of the web and stays closed.", url);
        return false;
    }
}
