using System.Runtime.InteropServices;
using Common.Logging;
using Common.Network.Http.Client;
using Tormelin.Service;

namespace Tormelin;

/// <summary>Watches the game from outside: reports its defects to the back end, and notes how much memory it holds.</summary>
internal sealed class Tracker(TimeProvider clock) : ScenicLoaderBrickBase
{
    /// <summary>Reporting what went wrong with a request would make the next request.</summary>
    private static readonly string[] unreported = [RemoteProxy.LogContext, ClientHttpRequestBase.LogContext, GameService.LogContext];

    private readonly string deviceModel = $"{RuntimeInformation.OSDescription} {RuntimeInformation.OSArchitecture}";
    private ScenicLoader loader = null!;
    private IAppender[] appenders = [];

    public override void Init(ScenicLoader loader)
    {
        this.loader = loader;
        appenders =
        [
            new ScenicRemoteAppender(Level.Warn, LogErrors),
            new ScenicSendProgressAppender(loader.Mvc, loader.ViewUpdateHandler, clock),
        ];
        Log.RegisterAppenders(appenders);
    }

    public override void OnPause() => LogMemory("Pause", collect: true);

    public override void OnResume() => LogMemory("Resume", collect: false);

    public override void OnShutdown() => LogMemory("Shutdown", collect: false);

    public override void OnQuit()
    {
        foreach (var appender in appenders)
            Log.Logger.RemoveAppender(appender);
    }

    public override bool OnLoaded(string mediatorGroup)
    {
        if (mediatorGroup != Game.MediatorGroupName)
            return false;

        LogMemory("Loaded", collect: true);
        return true;
    }

    private static void LogMemory(string moment, bool collect)
    {
        if (collect)
            GC.Collect();
        Log.Notice("{0}({1}).", moment, GC.GetTotalMemory(forceFullCollection: false));
    }

    private void LogErrors(string title, string message, DateTime dateTime)
    {
        if (!loader.Config.Online.Analytics.TrackDefects || unreported.Any(context => title.StartsWith(context, StringComparison.Ordinal)))
            return;

        string information = Thread.CurrentThread.IsThreadPoolThread ? "" : deviceModel;
        loader.Mvc.Controller.ExecuteCommand(new RemoteEnqueueRequestNotification
        {
            RequestData = new AnalyticsDefectData { Section = title, Message = message, Information = information },
        });
    }
}
