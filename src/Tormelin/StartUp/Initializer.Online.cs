using Common.Network.Http.Client;
using Tormelin.Service;

namespace Tormelin;

/// <remarks>The back end, the networks and the copy in the cloud.</remarks>
internal sealed partial class Initializer
{
    private BackEnd backEnd = null!;
    private GameService? service;
    private GooglePlayGamesHybridService? cloud;
    private bool remoteInitialized;

    /// <summary>
    /// For the mediator that hears of a cloud copy that is further on; null without a cloud. False if the player is busy with another
    /// question.
    /// </summary>
    public Func<ProgressMeta, bool>? ChangedSaveRequest => cloud is null ? null : AskForChangedSave;

    /// <summary>For the settings: signs in to the cloud, with a question before if told so, or out of it; null without a cloud.</summary>
    public Action<bool>? CloudRegisterRequest => cloud is null ? null : RegisterCloud;

    private RemoteProxy RemoteProxy => loader.Mvc.Model.RequireProxy<RemoteProxy>();

    /// <summary>Early, because the service inside the game opens its file beside the first frames.</summary>
    private void OpenBackEnd()
    {
        var online = loader.Config.Online.Analytics;
        if (online.HasHost)
        {
            backEnd = new(online.BaseUri, timeout => new SocketHttpRequestFactory(timeout));
            return;
        }

        service = GameService.OpenInGame(new(loader.ApplicationContext.GetPersistentDataPath(), Assets.Root, online.PublicKey, clock));
        backEnd = new(LocalRequestFactory.BaseAddress, timeout => new LocalRequestFactory(service.Handle, timeout));
    }

    private RemoteModule CreateRemoteModule() => new(
        loader.Mvc,
        PlayerProxy.ID,
        loader.ViewUpdateHandler,
        loader.SettingManager,
        backEnd,
        loader.Config.Online.Analytics.PublicKey,
        new RemoteMetaData
        {
            VersionName = loader.Version.Name,
            VersionCode = loader.Version.Code,
            Language = loader.I18nManager.Language,
            UniqueDeviceId = loader.ApplicationContext.GetUniqueId(),
        },
        clock);

    private List<ISocialNetworkImplementor> CreateSocialNetworks()
    {
        var (plugins, texts) = (loader.Config.Plugins, loader.I18nManager);
        string uniqueId = loader.ApplicationContext.GetUniqueId();
        List<ISocialNetworkImplementor> networks = [];
        if (plugins.Facebook is { Enabled: true } friends)
        {
            string link = friends.AppUrl.Replace("{0}", texts.Language, StringComparison.Ordinal);
            networks.Add(new ScenicFacebookSocialNetwork(new NeighbourhoodClient(uniqueId, texts), friends.AppId, link, friends.IconUrl));
        }

        if (plugins.Larkspill.Enabled)
            networks.Add(new ScenicLarkspillSocialNetwork(backEnd, uniqueId, texts, loader.ViewUpdateHandler));
        return networks;
    }

    private CloudProgressIO CreateCloudStore()
    {
        if (!loader.Config.Google.GameServices.Storage.Enabled)
            return new();

        var (online, texts) = (loader.Config.Online.Analytics, loader.I18nManager);
        var copy = new GooglePlayGamesHybridService(
            new CloudSignIn(RemoteProxy, texts, loader.ViewUpdateHandler),
            RemoteProxy,
            loader.SettingManager,
            new PersistentDataHandler(loader.ApplicationContext.GetPersistentDataPath(), ".cloudcache"),
            new ReachabilityProbe(backEnd, online.ProbePath, online.ProbeMarker ?? GameService.ProbeMarker),
            loader.ViewUpdateHandler);
        copy.UploadComplete += (_, upload) => TellOfUpload(upload.Success);
        copy.ConflictLoopOccured += finished => Dialogs.Alert(
            texts.GetFormatted("ui_prompt_requirement_zone_title"),
            texts.GetFormatted("popup_google_cloud_savegame_conflict_warning"),
            texts.GetFormatted("ui_button_apply"),
            finished);

        var store = new CloudProgressIO(cloud = copy);
        store.UploadRefused += () => loader.ViewUpdateHandler.RegisterOneShot(_ => TellOfUpload(success: false), 0);
        return store;

        void TellOfUpload(bool success) => Dialogs.ShowToast(
            texts.GetText(success ? "toast_google_saved_games_manual_succeeded" : "toast_google_saved_games_manual_failed"));
    }

    /// <summary>Only a game without an account waits for the back end.</summary>
    private void StartupRemote() => ExecuteStep(new RemoteStartupNotification
    {
        Callback = hasStarted =>
        {
            if (hasStarted)
                RepeatCloudReset();
            else
                AskToRetry(StartupRemote);
        },
    });

    private void RepeatCloudReset()
    {
        remoteInitialized = cloud?.RepeatReset() ?? true;
        if (!remoteInitialized)
            AskToRetry(RepeatCloudReset);
    }

    private void AskToRetry(Action step)
    {
        Dialogs.Choice(Say("title"), Say("info"), [Say("button_retry"), Say("button_cancel")], button =>
        {
            if (button == 0)
                Try(step);
            else
                loader.ShutDown();
        });

        string Say(string part) => loader.I18nManager.GetText($"ui_warning_first_connection_{part}");
    }

    private bool AskForChangedSave(ProgressMeta otherMeta) => progressPromptHandler.DisplayProgressChangedRequest(
        answer =>
        {
            if (answer is ApplyEvent)
            {
                // Without a save on this computer the next start takes that of the cloud.
                Execute(new ProgressShutdownNotification());
                Execute(new ProgressResetNotification { Source = ProgressSource.Local });
                Execute(new ScenicViewShutdownInvokeNotification());
            }
            else if (answer is CancelEvent)
            {
                loader.Mvc.Model.RequireProxy<ProgressProxy>().ProgressManager.Outrank(otherMeta);
                Execute(new ProgressSaveNotification());
            }
        },
        otherMeta);

    private void RegisterCloud(bool displayHint)
    {
        if (displayHint)
        {
            progressPromptHandler.DisplayOpenLoginPromptRequest(answer =>
            {
                if (answer is ApplyEvent)
                    RegisterCloud(displayHint: false);
            });
            return;
        }

        Execute(new BehaviourFireEventUnregisteredNotification
        {
            BehaviourActor = progressBehaviourActor,
            BehaviourContainer = new ProgressRegisterBehaviour(loader.Mvc),
            BehaviourTreeEvent = new InitializeEvent(),
        });
    }
}
