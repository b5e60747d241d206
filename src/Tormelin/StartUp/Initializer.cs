using System.Collections;
using Common.Logging;
using Common.Utility;
using static Vorn.Scenic.ScenicLoader;

namespace Tormelin;

/// <summary>Builds the game, step by step, while the loading picture is shown, and ends it in order.</summary>
internal sealed partial class Initializer(TimeProvider clock) : ScenicLoaderBrickBase, IDisposable
{
    private const int BehavioursPerFrame = 25, LoadingWorkers = 25;
    private const string LoadModelTimer = "Overall: load model";

    private readonly FrameWorkerPool behaviourWorkerPool = new(BehavioursPerFrame);
    private ScenicStepperWorkerPool resourceWorkerPool = null!;
    private ScenicLoader loader = null!;

    public override void Init(ScenicLoader loader)
    {
        this.loader = loader;
        if (loader.Config.Application.PreventSleep)
            Application.KeepAwake();
    }

    public override void OnAwake()
    {
        resourceWorkerPool = new ScenicStepperWorkerPool(loader.SceneScript, ScenicStepperWorkerPool.WaitStrategyType.NULL);
        resourceWorkerPool.SetLimits(0, LoadingWorkers);
        resourceWorkerPool.Resume();
        behaviourWorkerPool.Resume();
        OpenBackEnd();
    }

    public override void OnLoad()
    {
        loader.SceneScript.StartRoutine(Load());
        loader.SceneScript.StartRoutine(UploadPictures());
    }

    public override void OnShutdown() => loader.DisposeMediators(Game.MediatorGroupName);

    public void Dispose()
    {
        behaviourWorkerPool.Dispose();
        resourceWorkerPool.Dispose();
        service?.Dispose();
    }

    public override bool OnLoaded(string mediatorGroup)
    {
        if (mediatorGroup != Game.MediatorGroupName)
            return false;

        if (loader.Config.Application.Tutorial)
        {
            var tutorial = new TutorialMediator();
            loader.Mvc.View.RegisterMediator(tutorial);
            tutorial.Load();
        }

        loader.Mvc.View.RegisterMediator(new WebViewMediator(InLanguage(loader.Config.Online.Web.MobileHelpPage)));
        LoadPromotions();
        return true;
    }

    public override void OnViewLoaded()
    {
        NarrowCamera(loader.Mvc.Model.RequireProxy<ScenicViewProxy>().CameraManager.MainCamera, loader.Config.Camera.Nearest);
        Benchmark.Micro.Milestone(nameof(QuestSetupBehavioursNotification));
        Execute(new QuestSetupBehavioursNotification());
        // Under an open milestone every save would leave stopwatches behind.
        Benchmark.Micro.StopLastMilestone();
        Execute(new ProgressStartupNotification());
        Execute(new ProgressPushScoreNotification { Weight = ProgressScoreWeight.Immediate });
        Execute(new AdvertisementStartupNotification());
        Execute(new DemandStartupNotification());
        Execute(new FortuneWheelStartUpNotification());
        Execute(new RemotePromoRequestNotification { IntervalInSeconds = 300 });
    }

    /// <summary>The short waits let the loading picture move between heavy steps.</summary>
    private IEnumerator Load()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;

        if (!Try(PrepareModules, "Overall: Prepare modules", "Initializer:PrepareModules"))
            yield break;
        yield return new Wait(0.1f);

        if (!Try(PrepareView, "Overall: Prepare view", "Initializer:PrepareView"))
            yield break;
        yield return new Wait(0.1f);

        Benchmark.Micro.Start(LoadModelTimer);
        if (!Try(StartupRemote))
            yield break;
        while (!remoteInitialized)
            yield return Wait.EndOfFrame;

        if (!Try(StartLoadingProgress))
            yield break;
        while (!progressBehaviourActor.IsProgressLoaded)
            yield return Wait.EndOfFrame;
        if (progressBehaviourActor.LoadException is { } failure)
        {
            loader.OnError(ErrorSource.Start, failure);
            yield break;
        }

        if (!Try(LoadModel))
            yield break;
        Benchmark.Micro.Stop(LoadModelTimer);
        yield return new Wait(0.1f);

        if (!Try(() => loader.LoadMediators(Game.MediatorGroupName), "Overall: load views", "Initializer:LoadMediators"))
            yield break;
        yield return new Wait(0.1f);

        loader.ViewLateUpdateHandler.Register(behaviourWorkerPool.Update);
    }

    private static IEnumerator UploadPictures()
    {
        // The first frame belongs to the loading picture.
        do
            yield return null;
        while (UiSkin.UploadNext());
    }

    /// <returns>False after a failure, of which the player has been told, and when the game is ending.</returns>
    private bool Try(Action action, string? timer = null, string? logContext = null)
    {
        // Routines still get their turn in the frame in which the modules were disposed.
        if (loader.CurrentState == State.Quitting)
            return false;

        if (timer is not null)
            Benchmark.Micro.Start(timer);
#pragma warning disable CA1031 // whatever fails, the player must not look at the loading picture for ever
        try
        {
            action();
            return true;
        }
        catch (Exception failure)
        {
            if (logContext is not null)
                Log.Error(logContext, failure);
            loader.OnError(ErrorSource.Start, failure);
            return false;
        }
        finally
        {
            if (timer is not null)
                Benchmark.Micro.Stop(timer);
        }
#pragma warning restore CA1031
    }

    private void LoadModel()
    {
        // The loaded save has queued its settings, and the next save must name the same account.
        loader.SettingManager.FlushQueue();
        ExecuteStep(new ProgressBackupLocalNotification());
        ExecuteStep(new PlayerHandleTransactionsNotification { TransactionGroup = "local" });
        var playfield = loader.Mvc.Model.RequireProxy<PlayerProxy>().ItemManager.Playfields.First
            ?? throw new InvalidOperationException("The world has no playfield.");
        ExecuteStep(new PlayfieldChangeActiveNotification { Item = playfield });
        ExecuteStep(new PlayerSetupRepositoriesNotification());
        ExecuteStep(new PlayerSetupTileObjectsNotification());
        ExecuteStep(new ProgressStartAdoptionNotification());
        Benchmark.Micro.StopLastMilestone();
    }

    private void ExecuteStep(IControllerNotification notification)
    {
        Benchmark.Micro.Milestone(notification.GetType().Name);
        Execute(notification);
        loader.RegisterLoadingStep(constructOnly: true);
    }

    private void Execute(IControllerNotification notification) => loader.Mvc.Controller.ExecuteCommand(notification);

    /// <summary>Somebody asked for the end of the game.</summary>
    private void OnRegularShutdown()
    {
        if (loader.IsActive)
        {
            Execute(new ProgressSaveNotification());
            loader.Mvc.View.SendNotification(new ScenicFocusLostOrShuttingDownNotification());
        }

        loader.SetShuttingDown();
    }
}
