using System.Numerics;
using Common.Utility;

namespace Tormelin;

/// <remarks>The order counts: each part finds those before it.</remarks>
internal sealed partial class Initializer
{
    // Half the height of what the player sees of the world.
    private const float MinOrthographicSize = 8, MaxOrthographicSize = 16, CameraDepth = -20;

    private void PrepareModules()
    {
        var mvc = loader.Mvc;
        ScenicConfig.QualitySettings = loader.Config.Resources.Resolutions;
        loader.AddModule(CreateRemoteModule());
        Benchmark.Micro.Milestone("resource manager");
        var resourceManager = new ScenicResourceManager(new ScenicLocalAssetBundleLoader(), resourceWorkerPool)
        {
            GraphicQualitySuffix = ScenicConfig.GetGraphicQualitySuffix(),
        };
        Benchmark.Micro.Milestone("window manager");
        var windowManager = new ScenicWindowManager(resourceManager, loader.InputHandler, "UI/root", "UI/popup_windowmanager_loading");
        Benchmark.Micro.Milestone("camera manager");
        var cameraManager = CreateCamera();
        Benchmark.Micro.Milestone("definition manager");
        var definitionManager = ScenicBootstrap.DefinitionManager((uint)Config.RuntimePackage);
        Benchmark.Micro.Milestone("item manager");
        var itemManager = new ItemManager(definitionManager);
        Benchmark.Micro.Milestone("audio manager");
        var audioManager = new ScenicSoundKitManager();
        Benchmark.Micro.Milestone("transaction manager");
        var transactionManager = ScenicBootstrap.TransactionManager();
        Benchmark.Micro.StopLastMilestone();

        loader.AddModule(new PlayerModule(
            mvc, itemManager, loader.ViewUpdateHandler, transactionManager, () => clock.GetUtcNow().UtcTicks, KnownIds.PlayerLevel));
        var viewModule = new ScenicViewModule(mvc, new ScenicViewProxy
        {
            ApplicationContext = loader.ApplicationContext,
            ResourceManager = resourceManager,
            DefinitionManager = definitionManager,
            ItemManager = itemManager,
            I18nManager = loader.I18nManager,
            SettingManager = loader.SettingManager,
            AudioManager = audioManager,
            CameraManager = cameraManager,
            WindowManager = windowManager,
        });
        viewModule.Shutdown += OnRegularShutdown;
        loader.AddModule(viewModule);
        loader.AddModule(new PlayfieldModule(mvc, PlayerProxy.ID));
        loader.AddModule(new QuestModule(mvc, PlayerProxy.ID));
        loader.AddModule(new TimerModule(mvc, loader.ViewUpdateHandler));
        loader.AddModule(new DemandModule(mvc, PlayerProxy.ID));
        loader.AddModule(new FortuneWheelModule(mvc, PlayerProxy.ID));
        AddAdvertisementModule();
        if (CreateSocialNetworks() is { Count: > 0 } networks)
            loader.AddModule(new SocialModule(mvc, loader.ViewUpdateHandler, networks));
        loader.AddModule(new OfferModule(mvc, PlayerProxy.ID));
        loader.AddModule(new ProgressModule(mvc, PlayerProxy.ID, CreateProgressManager(), itemManager, clock));
        loader.AddModule(new BehaviourModule(mvc, behaviourWorkerPool));
        loader.AddModule(new CharacterModule(mvc, PlayerProxy.ID));
    }

    /// <summary>On a large screen things are large enough from farther away.</summary>
    /// <param name="nearest">How near the player may come; 0 for no nearer than that.</param>
    private static void NarrowCamera(ScenicCamera camera, float nearest)
    {
        float largeness = Math.Min(1, (ScenicConfig.GetPhysicalSizeInInch() - 4) / 4);
        camera.ChangeOrthographicSizes(nearest > 0 ? nearest : MinOrthographicSize + (4 * largeness), MaxOrthographicSize);
    }

    private static ScenicCameraManager CreateCamera()
    {
        var camera = new SceneObject("camera");
        camera.Transform.LocalPosition = new Vector3(0, 0, CameraDepth);
        var bounds = new ScenicCameraConstraintStaticRect(new(-72, 15), new(77, -85));
        return new(new(camera.Add<Camera>(), bounds, MinOrthographicSize, MaxOrthographicSize));
    }
}
