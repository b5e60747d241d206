/*
 * Wraps an offer wall kit that is registered as a component with the plugin manager. The
 * constructor registers the kit and hooks its four events; the public methods pass calls on to it,
 * and the private handlers raise its answers again as events of this class. Requests return
 * nothing themselves, so a caller subscribes before asking. Dispose cuts the link, and later calls
 * do nothing.
 */
namespace Vorn.Scenic;

/// <summary>An offer wall whose service keeps the player's earnings as a balance. Without a kit nothing is ever reported.</summary>
public sealed class ScenicAdvertisementTapjoy : IDisposable
{
    private readonly string appId, securityToken;

    /// <param name="kitType">A component that is an <see cref="ITapjoyKit"/>.</param>
    public ScenicAdvertisementTapjoy(string appId, string securityToken, Type? kitType)
    {
        (this.appId, this.securityToken) = (appId, securityToken);
        if (kitType == null)
            return;

        // The cast throws if the component does not implement ITapjoyKit.
        PluginInstance = (ITapjoyKit)ScenicPluginManager.Instance.RegisterComponent(kitType);
        PluginInstance.GetTapPointsSucceeded += HandlePoints;
        PluginInstance.SpendTapPointsSucceeded += HandleSpent;
        PluginInstance.SpendTapPointsFailed += HandleSpendFailed;
        PluginInstance.ViewClosed += HandleViewClosed;
    }

    /// <summary>The balance has arrived.</summary>
    public event Action<object, CoinsArgs>? CoinsReceived;

    public event Action<object, CoinsArgs>? CoinsSpent;

    public event Action? SpendFailed;

    public event Action? OfferWallClosed;

    public ITapjoyKit? PluginInstance { get; private set; }

    public void Start() => PluginInstance?.Connect(appId, securityToken);

    public void LaunchOfferWall() => PluginInstance?.ShowOffers();

    public void RequestCoins() => PluginInstance?.GetTapPoints();

    public void SpendCoins(int coins) => PluginInstance?.SpendTapPoints(coins);

    public void Dispose()
    {
        if (PluginInstance is not { } kit)
            return;

        // Cleared before the kit is taken down, so a second Dispose returns early and calls made
        // meanwhile do nothing.
        PluginInstance = null;
        // Uses the runtime type of the kit, because the type given to the constructor is not kept.
        ScenicPluginManager.Instance.UnregisterComponent(kit.GetType());
        kit.GetTapPointsSucceeded -= HandlePoints;
        kit.SpendTapPointsSucceeded -= HandleSpent;
        kit.SpendTapPointsFailed -= HandleSpendFailed;
        kit.ViewClosed -= HandleViewClosed;
    }

    private void HandlePoints(int points) => CoinsReceived?.Invoke(this, new(points));

    private void HandleSpent(int points) => CoinsSpent?.Invoke(this, new(points));

    private void HandleSpendFailed() => SpendFailed?.Invoke();

    private void HandleViewClosed() => OfferWallClosed?.Invoke();
}
