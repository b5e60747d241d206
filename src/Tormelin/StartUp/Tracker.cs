using Common.Logging;
using Common.Network.Http.Client;
using Common.Utility;
using Tormelin.Service;

namespace Tormelin;

/// <summary>Watches the game from outside: reports its events and defects, asks the player's opinion, and notes the memory held.</summary>
internal sealed class Tracker(TimeProvider clock) : ScenicLoaderBrickBase
{
    /// <summary>Never loaded: its mediators only listen.</summary>
    private const string MediatorGroupName = "tracking";

    private const int HoursBetweenGooglePrompts = 12, HoursBetweenApplePrompts = 168, HoursBetweenRatingPolls = 168;

    /// <summary>Reporting what went wrong with a request would make the next request.</summary>
    private static readonly string[] unreported =
        [RemoteProxy.LogContext, RemoteModule.LogContext, ClientHttpRequestBase.LogContext, GameService.LogContext];

    private readonly List<IDisposable> disposables = [];
    private readonly HashSet<string> scenicLogHistory = [];
    private readonly Interlocker locker = new();
    private ScenicLoader loader = null!;
    private IAppender[] appenders = [];
    private ScenicTrackingFlurry? flurry;
    private ScenicTrackingAdjustIo? adjustIo;
    private ScenicTrackingGoogleConversion? googleConversion;
    private ScenicTrackingMobileAppTracking? mobileAppTracking;

    public override void Init(ScenicLoader loader)
    {
        this.loader = loader;
        Application.LogMessageReceived += HandleLogMessage;
        appenders =
        [
            new ScenicRemoteAppender(Level.Warn, LogErrors),
            new ScenicSendProgressAppender(loader.Mvc, loader.ViewUpdateHandler, clock),
        ];
        Log.RegisterAppenders(appenders);
    }

    public override void OnAwake()
    {
        var (plugins, adWords, context) = (loader.Config.Plugins, loader.Config.Google.AdWords, loader.ApplicationContext);
        var kit = new LoggingTrackingKit();
        string label = context.GetApplicationLabel() ?? "";
        // It only sets its kit up: the game sends it no hits.
        if (plugins.GoogleAnalytics is { Enabled: true, TrackingId: var id })
            _ = new ScenicTrackingGoogleAnalytics(kit, id, label, context.GetPackageName(), loader.Version.Name);

        if (plugins.Flurry is { Enabled: true } sessions)
            flurry = new(kit, sessions.Key, sessions.TrackEvents, sessions.TrackErrors);
        flurry?.StartSession(Config.FlurryConfig.SessionResumeTime);

        if (plugins.AdjustIo.Enabled)
            disposables.Add(adjustIo = new(kit, plugins.AdjustIo.AppToken));
        adjustIo?.OnResume();

        if (adWords.Tracking.Enabled)
            googleConversion = new(kit, adWords.AccountConversionId, new Dictionary<string, string>(), adWords.InstallEventId);
        googleConversion?.TrackInstall();
        googleConversion?.EnableAutomatedUsageReporting(true);

        if (plugins.MobileAppTracking is { Enabled: true } installs)
            mobileAppTracking = new(kit, installs.AdvertiserId, installs.AdvertiserKey, installs.SiteId);
        mobileAppTracking?.TrackInstall();
    }

    public override void OnPause()
    {
        adjustIo?.OnPause();
        LogMemory("Pause", collect: true);
    }

    public override void OnResume()
    {
        adjustIo?.OnResume();
        googleConversion?.EnableAutomatedUsageReporting(true);
        LogMemory("Resume", collect: false);
    }

    public override void OnShutdown()
    {
        adjustIo?.OnPause();
        LogMemory("Shutdown", collect: false);
    }

    public override void OnQuit()
    {
        Application.LogMessageReceived -= HandleLogMessage;
        foreach (var appender in appenders)
            Log.Logger.RemoveAppender(appender);
        disposables.ForEach(disposable => disposable.Dispose());
    }

    public override bool OnLoaded(string mediatorGroup)
    {
        if (mediatorGroup != Game.MediatorGroupName)
            return false;

        RegisterTracking();
        RegisterQuestions();
        LogMemory("Loaded", collect: true);
        return true;
    }

    public void OnScenicLog(string logString, string stackTrace, LogType logType) => Capture(
        logType switch { LogType.Error => "ScenicLog:Error", LogType.Warning => "ScenicLog:Warning", _ => "ScenicLog:Log" },
        "LOG THIS: ",
        logType is LogType.Error or LogType.Warning ? $"{logString}\n{stackTrace}" : logString);

    public void OnScenicException(Exception exception) => Capture("SceneScript:Exception", "LOG EXCE: ", $"{exception}");

    private void HandleLogMessage(string message, string stackTrace, LogType logType)
    {
        if (logType is LogType.Error or LogType.Warning)
            OnScenicLog(message, stackTrace, logType);
        else if (logType == LogType.Exception)
            OnScenicException(new InvalidOperationException($"{message}\n{stackTrace}"));
    }

    /// <summary>Each text is logged once in a run: a failure that repeats would fill the log and the back end.</summary>
    private void Capture(string contextName, string prefix, string text)
    {
        if (!locker.TryLock())
            return;

#pragma warning disable CA1031 // there is nowhere left to report it
        try
        {
            if (!scenicLogHistory.Add(text))
                return;
            loader.ApplicationContext.DoNativeLog(prefix + text, Level.Info, clock.GetUtcNow().UtcDateTime);
            Log.Error(contextName, "{0}", text);
        }
        catch (Exception)
        {
        }
        finally
        {
            locker.Unlock();
        }
#pragma warning restore CA1031
    }

    private static void LogMemory(string moment, bool collect)
    {
        if (collect)
            GC.Collect();
        Log.Notice("{0}({1}).", moment, GC.GetTotalMemory(forceFullCollection: false));
    }

    private void RegisterTracking()
    {
        var online = loader.Config.Online.Analytics;
        if (mobileAppTracking is not null)
        {
            bool trackLevels = Config.RuntimePackage == Packages.AppleOrmsgate;
            loader.RegisterMediator(new MobileAppTrackingMediator(mobileAppTracking, trackLevels), MediatorGroupName);
        }

        var tokens = loader.Config.Plugins.AdjustIo.GetEventTokens();
        loader.RegisterMediator(
            new AnalyticEventsMediator(
                loader.SettingManager, googleConversion, flurry, adjustIo, online.TrackEvents, online.TrackDevice, tokens, clock),
            MediatorGroupName);
    }

    private void RegisterQuestions()
    {
        const string Google = "plugin_prompt_review_google_", Apple = "plugin_prompt_review_apple_";
        var (config, view, facade) = (loader.Config, loader.Mvc.View, loader.Mvc.Model.RequireProxy<ScenicViewProxy>());
        var google = new ScenicNativeDialogPromptReviewGoogle(facade, HoursBetweenGooglePrompts);
        var apple = new ScenicNativeDialogPromptReviewApple(facade, config.Apple.ITunesAppId, HoursBetweenApplePrompts);
        disposables.AddRange([google, apple]);

        if (config.Google.PromptReview)
            view.RegisterMediator(new PromptReviewMediator(google, Google + "title", Google + "message"));
        else if (config.Apple.PromptReview)
            view.RegisterMediator(new PromptReviewMediator(apple, Apple + "title", Apple + "message"));
        view.RegisterMediator(new PromptReviewTriggerableMediator(apple, Apple + "title", Apple + "message"));

        if (config.Online.Analytics.TrackPolls)
            view.RegisterMediator(new PollMediator());
        // The best answer of this poll leads to the store page.
        if (config.Online.Analytics.TrackRatingPolls && config.Application.MarketPage.Length > 0)
            view.RegisterMediator(new RatingPollMediator(HoursBetweenRatingPolls, config.Apple.ITunesAppId));
    }

    private void LogErrors(string title, string message, DateTime dateTime)
    {
        bool isPoolThread = Thread.CurrentThread.IsThreadPoolThread;
        if (loader.Config.Online.Analytics.TrackDefects && !unreported.Any(context => title.StartsWith(context, StringComparison.Ordinal)))
        {
            string information = isPoolThread ? "" : Application.DeviceModel;
            loader.Mvc.Controller.ExecuteCommand(new RemoteEnqueueRequestNotification
            {
                RequestData = new AnalyticsDefectData { Section = title, Message = message, Information = information },
            });
        }

        if (!isPoolThread)
            flurry?.LogError($"error_{title}", message, title);
    }
}
