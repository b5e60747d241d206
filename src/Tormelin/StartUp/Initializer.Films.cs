using Common.Logging;

namespace Tormelin;

/// <remarks>Films and offer walls. Behind each service stands the same projector.</remarks>
internal sealed partial class Initializer
{
    private const string VideoPlacement = "Game_Screen";

    private ScenicAdvertisementIronSource? advertisement;

    private FilmProjector Projector => field ??= new(loader.Mvc.Model.RequireProxy<ScenicViewProxy>(), loader.ViewUpdateHandler, clock);

    private void AddAdvertisementModule()
    {
        if (loader.Config.Plugins.IronSource is not { Enabled: true } config)
            return;

        string? userId = loader.SettingManager.GetValue(Setting.AccountId) as string;
        advertisement = new(config.AppId, userId, new FilmIronSourceKit(Projector, VideoPlacement));
        loader.AddModule(new AdvertisementModule(loader.Mvc, PlayerProxy.ID, advertisement));
    }

    private void RegisterHarvestBoost()
    {
        const uint timer = KnownIds.HarvestBoostTimer, offer = KnownIds.HarvestBoostOffer;
        var scheduler = loader.ViewUpdateHandler;
        Register(new HarvestRewardBoostMediator(offer, scheduler));
        Register(new HarvestRewardBoostDialogueMediator(timer, offer));
        if (advertisement is { } service)
            Register(new HarvestRewardBoostVideoMediator(timer, offer, scheduler, () => service.IsRewardedVideoAvailable(null)));
    }

    private void RegisterFilms()
    {
        var (plugins, scheduler) = (loader.Config.Plugins, loader.ViewUpdateHandler);
        if (advertisement is { } service)
        {
            Register(new AdvertisementVideoMediator(VideoPlacement, scheduler, () => service.IsRewardedVideoAvailable(VideoPlacement)));
            Register(new AdvertisementOfferWallMediator());
            if (plugins.IronSource.BoostPlacement.Length > 0)
                Register(new TileObjectAdvertisementBoostMediator(plugins.IronSource.BoostPlacement));
            if (plugins.SponsorPay.Enabled)
                Log.Warn("sponsorpay stays off: it would answer the same offer and show the same button as ironsource.");
        }
        else if (plugins.SponsorPay is { Enabled: true } sponsorPay)
        {
            var kit = new FilmFyberKit(Projector);
            kit.SetMediationSettings(sponsorPay.BundlesCount, sponsorPay.BundlesJson, sponsorPay.ConfigJson);
            Register(new SponsorPayMediator(sponsorPay.AppId, sponsorPay.SecurityToken, scheduler, kit));
        }

        if (plugins.Tapjoy.Enabled)
        {
            var tapjoy = new ScenicAdvertisementTapjoy(plugins.Tapjoy.AppId, plugins.Tapjoy.SecretKey, typeof(FilmTapjoyKit));
            ((FilmTapjoyKit)tapjoy.PluginInstance!).Projector = Projector;
            Register(new TapjoyMediator(tapjoy));
        }

        if (plugins.Gan.Enabled && VideoAdMediator.IsAvailable(plugins.Gan.Country))
        {
            Register(new VideoAdMediator(
                plugins.Gan.PublisherId, scheduler, "UI/popup_cinema_overview", "UI/hud_video_ad", on => FilmGanKit.AddTo(on, Projector)));
        }
    }
}
