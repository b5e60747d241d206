using Common.Logging;
using Common.Tree;

namespace Vorn.Scenic;

/// <summary>Answers everything that is asked of the save game.</summary>
public sealed class ProgressModule : ModuleBase
{
    private readonly ProgressManager progressManager;
    private readonly TimeProvider clock;
    private ProgressObserverRunner? runner;
    private bool isCopyCompared;

    public ProgressModule(
        IMvcHandler mvc, string playerProxyName, ProgressManager progressManager, ItemManager itemManager, TimeProvider? clock = null)
        : base(mvc, playerProxyName)
    {
        this.progressManager = progressManager;
        this.clock = clock ?? TimeProvider.System;
        ProgressProxy = AddProxy(new ProgressProxy(progressManager, itemManager));

        AddSavingCommands();
        Answer<ProgressSaveCloudNotification>("Progress save cloud failed: ", _ => CompareAndSaveCopy());
        Answer<ProgressFetchNotification>("Progress load failed: ", request =>
            progressManager.FetchContentsAsync(() => request.Callback(progressManager.HasFetched)));
        Answer<ProgressFetchCompareNotification>("Progress load failed: ", request => progressManager.FetchCompareContentAsync(
            (changed, meta, _) => request.Callback(changed, meta), request.Source, request.Failed));
        AddCommand<ProgressAdoptNotification>("Progress load failed: ", Load);
        Answer<ProgressBackupLocalNotification>("Progress backup failed: ", _ => Try(() => progressManager.Backup(ProgressSource.Local)));
        Answer<ProgressBackupSupportNotification>("Progress backup failed: ",
            _ => Try(() => progressManager.Backup(ProgressSource.Remote)));
        Answer<ProgressBackupRemoteNotification>("Progress backup failed: ", request => Runner.Save(ProgressSource.Remote, request.Silent));
        Answer<ProgressStartupNotification>("Progress startup failed: ", _ => Runner.Start());
        Answer<ProgressStartAdoptionNotification>("Progress start adoption failed: ", _ => Runner.Save(ProgressSource.Local));
        Answer<ProgressResetNotification>("Progress reset failed: ", request => Reset(request.Source));
        Answer<ProgressResetAllNotification>("Progress reset failed: ", _ =>
        {
            Log.Info("Progress all is done, don't be sad...");
            Reset(ProgressSource.Remote, ProgressSource.Cloud, ProgressSource.Local);
        });
        Answer<ProgressRecheckCloudNotification>("Progress re-check failed: ", _ => Recheck(ProgressSource.Cloud));
    }

    public ProgressProxy ProgressProxy { get; }

    // The player may be registered later than this module.
    private ProgressObserverRunner Runner => runner ??= new((PlayerProxy)UserProxy, ProgressProxy, clock);

    public override void Dispose()
    {
        runner?.Abort();
        base.Dispose();
    }

    protected override Exception CreateFailure(string message, Exception cause) => new ProgressModuleException(message, cause);

    private static void Try(Action action, string context = "Progress:Backup")
    {
#pragma warning disable CA1031 // copies are an extra; the game goes on without them
        try
        {
            action();
        }
        catch (Exception failure)
        {
            Log.Error(context, failure);
        }
#pragma warning restore CA1031
    }

    // Saving takes the player's lock by itself, and only while it captures the world.
    private void Answer<T>(string failureText, Action<T> execute)
        where T : CustomControllerNotification<T> => AddCommand(failureText, execute, changesWorld: false);

    /// <summary>Those that are taken back when the world shall not be saved any more.</summary>
    private void AddSavingCommands()
    {
        Answer<ProgressSaveNotification>("Progress save failed: ", request =>
        {
            if (request.ForceSave || Runner.HasChanges)
                Runner.ResetScoreAndForceSave();
        });
        Answer<ProgressPushScoreNotification>("Progress push failed: ", request =>
        {
            if (request.Weight >= ProgressScoreWeight.Forced)
                Runner.ResetScoreAndForceSave();
            else
                Runner.IncreaseWeight(request.Weight);
        });
        Answer<ProgressShutdownNotification>("Progress shutdown failed: ", request => Shutdown(request.ForceSave));
        Answer<ProgressRestoreRemoteNotification>("Progress restore failed: ", _ => Restore());
    }

    private void Shutdown(bool forceSave)
    {
        if (forceSave)
            Runner.ResetScoreAndForceSave();
        Runner.Abort();
        Mvc.Controller.RemoveCommands(
        [
            ProgressSaveNotification.ID,
            ProgressPushScoreNotification.ID,
            ProgressShutdownNotification.ID,
            ProgressRestoreRemoteNotification.ID,
        ]);
    }

    private void Load(ProgressAdoptNotification request)
    {
        var result = progressManager.DeserializeLatest(World);
        if (result.Status == ProgressResult.ErrorStatus.Failure)
        {
            var failure = new ProgressModuleException("Progress load on executed failed: " + result.Error!.Message, result.Error);
            request.Callback(false, failure);
            throw failure;
        }

        if (result.Status == ProgressResult.ErrorStatus.Warnings)
        {
            Log.Error("Progress:Load", "Loading failed, but using fallback:\n{0}",
                string.Join('\n', result.Exceptions.Select(failure => failure.Message)));
            if (progressManager.HasLoaded)
                ProgressProxy.OnPromptExpected(ProgressPrompt.HintFallback, _ => { });
        }

        var player = (PlayerProxy)UserProxy;
        player.Commit();
        player.OnProgressLoaded();
        Runner.IsLoaded = true;
        ProgressProxy.HasLoaded();
        request.Callback(true, null);
    }

    private void Reset(params ProgressSource[] sources)
    {
        Log.Info("Progress is done, don't be sad...");
        foreach (var source in sources)
            Try(() => progressManager.Reset(source));
    }

    /// <summary>The copy may hold what was played on another computer; the player then decides about it first.</summary>
    private void CompareAndSaveCopy()
    {
        if (isCopyCompared)
            return;

        isCopyCompared = true;
        progressManager.FetchCompareContentAsync(
            (_, copy, _) =>
            {
                if (copy is null or { History.IsEmpty: true } || progressManager.IsSettled(copy)
                    || !ProgressProxy.OnPromptExpected(ProgressPrompt.ProgressRegisterSource, answer => Decide(copy, answer), other: copy))
                {
                    SaveCopy();
                }
            },
            ProgressSource.Cloud,
            failed: SaveCopy);
    }

    private void SaveCopy()
    {
        isCopyCompared = false;
        Runner.Save(ProgressSource.Cloud);
        Runner.Adopt(); // the copy may name a visit that the save here does not, and would seem to be of another computer
    }

    private void Decide(ProgressMeta copy, IBehaviourTreeEvent? answer)
    {
        isCopyCompared = false;
        if (answer is ApplyEvent)
        {
            progressManager.Outrank(copy);
            SaveCopy();
        }
        else if (answer is RemoveEvent)
        {
            // Without a save on this computer the next start takes that of the cloud.
            Shutdown(forceSave: true);
            Reset(ProgressSource.Local);
            ProgressProxy.OnPromptExpected(ProgressPrompt.ExitGame, _ => { });
        }
    }

    private void Recheck(ProgressSource source) => progressManager.FetchCompareContentAsync(
        (changed, meta, answered) =>
        {
            if (changed)
                ProgressProxy.SaveStatusChanged(ProgressStatus.Conflicted, answered, meta);
        },
        source);

    private void Restore()
    {
        Shutdown(forceSave: false);
        ProgressProxy.RestoreStatusChanged(ProgressStatus.Pending);
        ThreadPool.QueueUserWorkItem(_ =>
        {
            bool restored = false;
            Try(() => restored = progressManager.Restore(ProgressSource.Remote, ProgressSource.Local), RemoteProxy.LogContext + "Restore");
            if (restored)
            {
                ProgressProxy.RestoreStatusChanged(ProgressStatus.Completed);
                ProgressProxy.WasRestored();
                return;
            }

            // The old world must be saved again, but only when frames run: until the views hear of it, the account is the other's.
            progressManager.RunOnMainThread(() =>
            {
                AddSavingCommands();
                Runner.Start();
                ProgressProxy.RestoreStatusChanged(ProgressStatus.Failed);
                Runner.IncreaseWeight(ProgressScoreWeight.Immediate);
            });
        });
    }
}
