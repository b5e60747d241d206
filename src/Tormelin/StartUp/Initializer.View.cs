namespace Tormelin;

/// <remarks>Notifications reach the mediators in the order of their registration.</remarks>
internal sealed partial class Initializer
{
    private WindowLayers layers = null!;

    private void PrepareView()
    {
        ScenicTileObjectRepresentationFactory.SetMapping(null);
        layers = new WindowLayers(loader.Mvc.Model.RequireProxy<ScenicViewProxy>().WindowManager);
        // Ranges of depth, the nearest last: what stands on the land, then the icons over it.
        var playfieldScene = new ScenicSceneDefault(new(0, 3600), 10);
        var rewardIconsScene = new ScenicSceneDefault(new(-2, -1), 0.001f);
        var statusIconsScene = new ScenicSceneDefault(new(-4, -2), 0.001f);

        Register(new TradingPostMediator(playfieldScene, loader.InputHandler));
        Register(new BirdsMediator(playfieldScene));
        RegisterHarvestBoost();
        Register(new FortuneWheelMediator(
            "Sprites/wishing_well01", "Sprites/wishing_well01_zoomed", "popup_info_fortune_wheel", playfieldScene,
            Family.OfferProduce, Family.OfferBoostProduce, loader.InputHandler));
        Register(new AutobotMediator());
        Register(new MigrationMediator(loader.Config.Apple.ITunesAppId, triggerVersionCode: -1, loader.Config.Application.MarketPage));
        Register(new SystemReminderMediator(new ScenicServiceReminder(loader.ViewUpdateHandler, clock), clock));
        RegisterFilms();
        if (loader.Config.Plugins.Dravonet is { Enabled: true } dravonet)
            Register(new DravonetMediator(() => dravonet.MoreGamesUrl));
        if (loader.Config.Online.Analytics.TrackMeters)
            Register(new AnalyticsMetersMediator());
        Register(new ScenicProgressMediator("popup_system_busy", loader.ViewUpdateHandler, ChangedSaveRequest));
        Register(new ScenicAccountMediator(SocialNetwork.Larkspill));
        RegisterCampaigns(playfieldScene);
        Register(new ScenicCameraMediator(mediator => new ScenicCameraViewComponent(mediator, layers.CameraMovement)));
        Register(new ScenicCameraFocusMediator(mediator => new ScenicCameraFocusViewComponent(mediator, layers.CameraFocus)));
        Register(new GroundsMediator());
        Register(new ScenicPlayfieldMainMediator(
            mediator => new ScenicPlayfieldMainViewComponent(mediator, layers.Playfield), new DefaultPlayfieldBehaviour()));
        Register(new ScenicPlayfieldRewardMediator(new ScenicPlayfieldRewardSvgViewComponent("sprite_reward", new(0, -1.5f, 0))));
        Register(new IngameEffectsMediator(mediator => new IngameEffectsViewComponent(mediator.Facade, playfieldScene)));
        Register(new ScenicIngameIconMediator(
            mediator => new ScenicIngameIconViewComponent(mediator, statusIconsScene, rewardIconsScene, layers.Icons),
            new DefaultIngameIconsBehaviour()));
        Register(
            new ScenicTileObjectMainMediator(mediator =>
                new ScenicTileObjectMainViewComponent(mediator, playfieldScene, layers.TileObjects)));
        RegisterPlacing();
        Register(new ScenicHudMainMediator(
            (mediator, item) => new ScenicHudMainViewComponent(mediator, item, InLanguage(loader.Config.Online.Web.MobileHomepage)),
            () => cloud is { IsLoggedIn: true }));
        Register(new ScenicShopMediator(
            (mediator, asset, shop) => new ScenicPopupShopOverviewViewComponent(mediator, asset, shop),
            (mediator, asset) => new ScenicPopupShopCategoryViewComponent(mediator, asset),
            (mediator, asset) => new ScenicPopupShopOfferViewComponent(mediator, asset),
            () => new DefaultUIShopMarketBehaviour()));
        Register(new ScenicMarketPlaceMediator(loader.ViewUpdateHandler));
        Register(new ScenicInventoryMediator((mediator, stores, asset) => new ScenicPopupInventoryViewComponent(mediator, stores, asset)));
        Register(CreateSettingMediator());
        Register(new SupportHotfixMediator());
        Register(new ScenicQuestMediator(new DefaultQuestBookBehaviour()));
        // No games service shows awards here, so all of them get their window.
        Register(new ScenicRewardMediator(new DefaultRewardBehaviour(), null, null));
        Register(new ScenicPopupTileObjectMediator(TileObjectPopups.Create, new DefaultUIPopupItemInfoBehaviour()));
        Register(new ScenicPromptMediator());
        Register(new UpdateReminderMediator(loader.Version.Code));
        Register(new ScenicBackgroundMediator());
        RegisterCitizens(playfieldScene);
        Register(new ScenicEnvironmentMediator(mediator => new ScenicEnvironmentViewComponent(
            mediator, playfieldScene, loader.Config.Application.Developer,
            "Sprites/butterfly01", "Misc/environment_dust01", "Sprites/cloud01", "Particles/clouds01")));
        Register(new ScenicAlertMediator());
        Register(new HalloweenEventMediator(mediator => new(mediator, playfieldScene), loader.ViewUpdateHandler));
        Register(new CampaignGiantTowerMediator(new(8.06f, 0, 3662)));
        Register(new PerformanceWarningMediator());
        Register(new FriendsListMediator("UI/popup_social_friendslist"));
        Register(new AchievementsMediator("UI/popup_achievements"));
        Register(new BackupMediator("popup_backup_upload"));
        // The options offer backups only beside it, and without a host there is no code to enter.
        if (loader.Config.Plugins.Larkspill.Enabled)
            Register(new BackupLarkspillMediator());
        Register(new ScenicAudioMediator("Audio/default_audio_controller"));
    }

    private void RegisterPlacing()
    {
        var editScene = new ScenicSceneDefault(new(-0.5f, -0.4f), 0.01f);
        Register(new ScenicTileObjectOfferMediator(
            mediator => new ScenicTileObjectOfferViewComponent(mediator), layers.EditOffer, new DefaultTileObjectsOfferBehaviour()));
        Register(new ScenicTileObjectPlaceMediator(layers.EditOffer));
        Register(new ScenicTileObjectEditMediator(mediator => new ScenicTileObjectEditViewComponent(mediator, layers.Edit, editScene)));
        Register(new ScenicTileObjectOptionMediator());
        Register(new ScenicHudToolMediator(
            mediator => new ScenicHudToolViewComponent(mediator, layers.EditSelect), new DefaultTileObjectsToolBehaviour()));
    }

    private void RegisterCitizens(IScenicScene playfieldScene)
    {
        Register(new ScenicCitizenRepresentationMediator(
            mediator => new ScenicCitizenRepresentationViewComponent(mediator, playfieldScene),
            loader.ViewUpdateHandler,
            new DefaultCitizenMainBehaviour()));
        Register(new ScenicCitizenTaskMediator(
            () => new ScenicCitizenTaskViewComponent(),
            loader.ViewUpdateHandler,
            new DefaultCitizenTaskBehaviour(),
            DefaultCitizenTaskEntityBehaviour.CreateSupply()));
        Register(new ScenicCitizenStoryMediator(
            () => new ScenicCitizenStoryViewComponent(),
            new DefaultCitizenStoryBehaviour(),
            (mediator, quest, character) =>
                new DefaultCitizenStoryEntityBehaviour { Mediator = mediator, QuestItem = quest, CharacterItem = character }));
    }

    private void Register(IScenicModuleMediator mediator) => loader.RegisterMediator(mediator, Game.MediatorGroupName);
}
