/*
 * Wraps a video kit: commands go straight to it, and its events come back out as events of this
 * class. The constructor makes the scene object, has the kit put on it and subscribes, so that no
 * set-up result is missed when Initialize registers the publisher afterwards. The only state that
 * changes is Initialized, which follows the two set-up events. Dispose ends the forwarding.
 */
namespace Vorn.Scenic;

/// <summary>Fetches and plays one video at a time.</summary>
public sealed class ScenicAdvertisementGan : IDisposable
{
    private readonly string publisherId;
    private readonly IGanKit plugin;

    /// <param name="addKit">Puts the kit's component on its object.</param>
    public ScenicAdvertisementGan(string publisherId, Func<SceneObject, IGanKit> addKit)
    {
        this.publisherId = publisherId;
        plugin = addKit(new SceneObject("_GanSDK"));
        // Named methods and not lambdas, because Dispose must hand the same handlers to -= to take
        // them off. A handler added here needs its counterpart there.
        plugin.SetupFailed += HandleSetupFailed;
        plugin.SetupFinished += HandleSetupFinished;
        plugin.WillShow += HandleWillShow;
        plugin.PrefetchingDidComplete += HandlePrefetchingDidComplete;
        plugin.NotAvailable += HandleNotAvailable;
        plugin.IsReadyToPlay += HandleIsReadyToPlay;
        plugin.EventTracked += HandleEventTracked;
        plugin.FailedToLoad += HandleFailedToLoad;
        plugin.DidHide += HandleDidHide;
        plugin.Clicked += HandleClicked;
    }

    public event Action? OnAdvertisingWillShowEvent;

    public event Action? OnAdvertisingPrefetchingDidCompleteEvent;

    public event Action? OnAdvertisingNotAvailableEvent;

    public event Action? OnAdvertisingIsReadyToPlayEvent;

    public event Action<string>? OnAdvertisingEventTrackedEvent;

    public event Action? OnAdvertisingFailedToLoadEvent;

    public event Action? OnAdvertisingDidHideEvent;

    public event Action? OnAdvertisingClickedEvent;

    public event Action? OnAdvertisingSetupFailedEvent;

    public event Action? OnAdvertisingSetupFinishedEvent;

    /// <summary>The last set-up has succeeded.</summary>
    public bool Initialized { get; private set; }

    /// <summary>
    /// The result comes as SetupFinished or SetupFailed and not as a return value.
    /// </summary>
    public void Initialize() => plugin.Register(publisherId);

    /// <summary>
    /// Like the other commands, this does not look at Initialized; a caller who cares about the
    /// order must check it first.
    /// </summary>
    public void StartPrefetching() => plugin.Prefetch();

    public void PlayAdvertising() => plugin.Play();

    public void ClearCache() => plugin.ClearCache();

    /// <summary>
    /// Afterwards listeners hear nothing more from the kit, and Initialized keeps its last value.
    /// </summary>
    public void Dispose()
    {
        plugin.SetupFailed -= HandleSetupFailed;
        plugin.SetupFinished -= HandleSetupFinished;
        plugin.WillShow -= HandleWillShow;
        plugin.PrefetchingDidComplete -= HandlePrefetchingDidComplete;
        plugin.NotAvailable -= HandleNotAvailable;
        plugin.IsReadyToPlay -= HandleIsReadyToPlay;
        plugin.EventTracked -= HandleEventTracked;
        plugin.FailedToLoad -= HandleFailedToLoad;
        plugin.DidHide -= HandleDidHide;
        plugin.Clicked -= HandleClicked;
    }

    private void HandleSetupFailed()
    {
        // Set before the event is raised, so that a listener that reads Initialized sees the new
        // state. A failure after an earlier success turns it back to false.
        Initialized = false;
        OnAdvertisingSetupFailedEvent?.Invoke();
    }

    private void HandleSetupFinished()
    {
        Initialized = true;
        OnAdvertisingSetupFinishedEvent?.Invoke();
    }

    private void HandleWillShow() => OnAdvertisingWillShowEvent?.Invoke();

    private void HandlePrefetchingDidComplete() => OnAdvertisingPrefetchingDidCompleteEvent?.Invoke();

    private void HandleNotAvailable() => OnAdvertisingNotAvailableEvent?.Invoke();

    private void HandleIsReadyToPlay() => OnAdvertisingIsReadyToPlayEvent?.Invoke();

    private void HandleEventTracked(string name) => OnAdvertisingEventTrackedEvent?.Invoke(name);

    private void HandleFailedToLoad() => OnAdvertisingFailedToLoadEvent?.Invoke();

    private void HandleDidHide() => OnAdvertisingDidHideEvent?.Invoke();

    private void HandleClicked() => OnAdvertisingClickedEvent?.Invoke();
}
