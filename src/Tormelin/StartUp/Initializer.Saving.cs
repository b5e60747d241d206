namespace Tormelin;

/// <remarks>The save game: its stores, the choice of a save at the start, and the last save at the end.</remarks>
internal sealed partial class Initializer
{
    private const ushort Generations = 4, Copies = 2;

    // The choice of a save at the start and every later sign-in to the cloud share them.
    private ProgressPromptHandler progressPromptHandler = null!;
    private ProgressBehaviourActor progressBehaviourActor = null!;
    private bool backupedProgressOnLoad;

    public override void OnPause()
    {
        Execute(new ProgressSaveNotification());
        SaveSettings();
    }

    public override void OnQuit()
    {
        Execute(new ProgressSaveNotification { ForceSave = false });
        if (loader.Mvc.Model.Proxy<ProgressProxy>() is { IsUnsaved: true })
            Application.Notify(loader.ApplicationContext.GetApplicationLabel()!, loader.I18nManager.GetText("ui_alert_progress_lost_info"));
        Execute(new ProgressShutdownNotification());
        SaveSettings();
        // The window's cross leaves no frame in which the mediator could hear of the end.
        loader.Mvc.View.Mediator<AnalyticsMetersMediator>()?.Flush();
        loader.Mvc.Model.Proxy<RemoteProxy>()?.AwaitDeliveries(TimeSpan.FromSeconds(3));
        Dispose();
    }

    private void SaveSettings()
    {
        loader.SettingManager.FlushQueue(); // the last save has queued its number
        loader.SettingManager.Save();
    }

    private ProgressManager CreateProgressManager()
    {
        var settings = loader.Config.Progress;
        var config = new ProgressConfig(loader.Version.Code);
        if (settings.Encrypt)
            config.SetEncryption(settings.EncryptKey, settings.EncryptIv);
        if (settings is { Encrypt: true, EncryptKeyFallback.Length: > 0, EncryptIvFallback.Length: > 0 })
            config.SetEncryption(settings.EncryptKeyFallback, settings.EncryptIvFallback);

        var folder = new PersistentDataHandler(loader.ApplicationContext.GetPersistentDataPath(), "progress");
        var manager = new ProgressManager(
            config,
            loader.SettingManager,
            new FileSystemProgressIO(Generations, Copies, folder),
            new RemoteProgressIO(RemoteProxy),
            CreateCloudStore(),
            clock);
        manager.CalculateProgressValue += world => world.Resources.GetStock(KnownIds.Experience);
        manager.ValidateProgressContent += Validate;
        manager.RunOnMainThread = action => loader.ViewUpdateHandler.RegisterOneShot(_ => action(), 0);
        return manager;
    }

    private bool Validate(ItemManager world)
    {
        if (IsPlayable(world))
            return true;

        if (!backupedProgressOnLoad)
            Execute(new ProgressBackupSupportNotification());
        backupedProgressOnLoad = true;
        return false;
    }

    /// <summary>An empty world gets its playfield like a new game; any other has exactly one.</summary>
    private static bool IsPlayable(ItemManager world) => world.Playfields.First is null
        ? world.Roots.Count == 0
        : world.Repositories.GetEntriesByDefinition(KnownIds.Playfield, includeArchive: true).Length == 1;

    /// <summary>The actor tells when the world is there, or why it is not.</summary>
    private void StartLoadingProgress()
    {
        string cloudTag = loader.Config.Apple.Cloud.Enabled ? "apple_cloud" : cloud is null ? "" : "google_cloud";
        progressPromptHandler = new(loader.Mvc, loader.I18nManager, cloudTag);
        loader.Mvc.Model.RequireProxy<ProgressProxy>().PromptExpected += progressPromptHandler.DisplayPrompt;
        progressBehaviourActor = new(cloud);
        Execute(new BehaviourFireEventUnregisteredNotification
        {
            BehaviourActor = progressBehaviourActor,
            BehaviourContainer = new ProgressLoadBehaviour(loader.Mvc),
        });
    }
}
