/*
 * Turns three notifications into calls on the advertising implementor: show a rewarded video, show
 * the offer wall, start the service. The proxy gets the same implementor, and failures are wrapped
 * in the module's own exception.
 */
namespace Vorn.Controller;

/// <summary>The door to the advertising service. It grants nothing: the views do, once the service has reported.</summary>
public sealed class AdvertisementModule : ModuleBase
{
    private readonly IAdvertisementImplementor implementor;

    public AdvertisementModule(IMvcHandler mvc, string userProxyName, IAdvertisementImplementor implementor)
        : base(mvc, userProxyName)
    {
        this.implementor = implementor;
        AddProxy(new AdvertisementProxy(implementor));
        // The placement name is handed on as it is, also when it is null.
        AddCommand<AdvertisementShowRewardedVideoNotification>(
            "Show rewarded video failed: ", sent => implementor.ShowRewardedVideo(sent.PlacementName), changesWorld: false);
        AddCommand<AdvertisementShowOfferWallNotification>(
            "Show offer wall failed: ", _ => implementor.ShowOfferWall(), changesWorld: false);
        AddCommand<AdvertisementStartupNotification>(
            "Failed starting advertisement module: ", _ => implementor.Start(), changesWorld: false);
    }

    public override void Dispose()
    {
        // The base is disposed first, then the implementor, which this module disposes although it
        // was passed in.
        base.Dispose();
        implementor.Dispose();
    }

    protected override Exception CreateFailure(string message, Exception cause) =>
        new AdvertisementModuleException(message, cause);
}
