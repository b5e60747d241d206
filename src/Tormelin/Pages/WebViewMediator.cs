using Common.Logging;

namespace Tormelin;

/// <summary>Shows the pages that others ask for, one after the other, and tells each asker when his page was closed.</summary>
/// <param name="defaultUrl">For a request without an address.</param>
public sealed class WebViewMediator(string defaultUrl) : ScenicMediator<WebViewMediator>
{
    public const uint NewsRewardDefinitionId = KnownIds.NewspaperRead;

    // The first is being shown.
    private readonly Queue<ScenicWebViewOpenAddressNotification> pendingWebViewJobs = [];
    private ScenicNativeDialogWebView? webView;

    public override void OnRegister()
    {
        webView = new(Facade);
        webView.WebViewClosedEvent += HandleClosed;
        View.RegisterObserver(this, [ScenicWebViewOpenAddressNotification.ID]);
    }

    public override void HandleNotification(IViewNotification notification)
    {
        if (notification is not ScenicWebViewOpenAddressNotification request)
            return;

        Log.Notice("Open url: {0}", request.Url.Split('?')[0]); // the query may hold the player's contact id
        if (request.Sender is ScenicHudMainMediator
            && !Facade.ItemManager.Artifacts.GetSnapshot().Any(item => item.Definition.Id == NewsRewardDefinitionId))
        {
            Controller.ExecuteCommand(new PlayerBookNotification { DefinitionId = NewsRewardDefinitionId });
        }

        // The reader is one of the game's windows: while its asker holds the input, nobody could close it.
        if (request.Sender != null)
            Facade.WindowManager.RemovePendingLoad(request.Sender);

        pendingWebViewJobs.Enqueue(request);
        if (pendingWebViewJobs.Count == 1)
            OpenWebView(request);
    }

    public override void Unload()
    {
        webView?.Dispose();
        webView = null;
        base.Unload();
    }

    private void OpenWebView(ScenicWebViewOpenAddressNotification request)
    {
        string url = request.Url.Length > 0 ? request.Url : defaultUrl;
        if (!request.Cache && url.Length > 0)
            url += FormattableString.Invariant($"{(url.Contains('?', StringComparison.Ordinal) ? "&__r=" : "?")}{Random.Shared.Next()}");
        webView?.Open(url);
    }

    private void HandleClosed()
    {
        if (!pendingWebViewJobs.TryDequeue(out var closed))
            return;

        closed.ClosedEvent?.Invoke();
        View.SendNotification(new ScenicWebViewClosedNotification { Sender = closed.Sender });
        if (pendingWebViewJobs.TryPeek(out var next))
            OpenWebView(next);
    }
}
