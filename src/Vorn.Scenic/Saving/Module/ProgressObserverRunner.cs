using Common.Logging;

namespace Vorn.Scenic;

/// <summary>
/// Decides when the world is written. Every change adds its weight; a thread of its own saves at the next autosave point,
/// or at once when the changes weigh enough. The frame pays only for the capture of what has changed.
/// </summary>
public sealed class ProgressObserverRunner(PlayerProxy playerProxy, ProgressProxy progressProxy, TimeProvider clock)
{
    private static readonly TimeSpan firstAutosave = TimeSpan.FromSeconds(45);
    private static readonly TimeSpan autosaveInterval = TimeSpan.FromSeconds(30);

    /// <summary>For a disk that has fallen asleep or is busy; the game should end even if it never answers.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(10);

    private readonly object syncRootScore = new();
    private long lastDecision = clock.GetTimestamp();
    private TimeSpan untilNextDecision = firstAutosave;
    private volatile bool isLoaded;
    private volatile bool isStopped;
    private bool isCaptureDue;
    private bool errorLogged;
    private Thread? thread;

    /// <summary>The weight of all changes since the last decision.</summary>
    public int CurrentWeight { get; private set; }

    /// <summary>Also true while the thread is about to capture them: a shutdown at that moment must save by itself.</summary>
    public bool HasChanges
    {
        get
        {
            lock (syncRootScore)
                return CurrentWeight > 0 || isCaptureDue;
        }
    }

    /// <summary>Nothing is saved before, lest an empty world replace the player's.</summary>
    public bool IsLoaded { get => isLoaded; set => isLoaded = value; }

    public void Start()
    {
        isStopped = false;
        lock (syncRootScore)
        {
            (lastDecision, untilNextDecision) = (clock.GetTimestamp(), firstAutosave);
            thread = new(Execute) { Name = "Progress_T1", IsBackground = true, Priority = ThreadPriority.BelowNormal };
            thread.Start();
        }
    }

    /// <summary>Forgets what is not saved yet, and returns when nothing is being written any more.</summary>
    public void Abort()
    {
        playerProxy.Lock(); // waits for a capture that is under way
        isStopped = true;
        playerProxy.Unlock();
        lock (syncRootScore)
        {
            CurrentWeight = 0;
            thread = null;
            Monitor.PulseAll(syncRootScore);
        }

        Flush();
    }

    public void IncreaseWeight(ProgressScoreWeight weight)
    {
        lock (syncRootScore)
        {
            CurrentWeight = Math.Min(CurrentWeight + (int)weight, (int)ProgressScoreWeight.Max);
            if (CurrentWeight >= (int)ProgressScoreWeight.Immediate)
                Monitor.PulseAll(syncRootScore);
        }
    }

    /// <summary>Saves before it returns.</summary>
    public void ResetScoreAndForceSave()
    {
        lock (syncRootScore)
            CurrentWeight = 0;
        Adopt();
        Flush();

        // The changes found no save to join; there may be no later chance to write everything.
        if (progressProxy.ProgressAdopter is { HasLostBase: true })
        {
            Adopt();
            Flush();
        }
    }

    /// <summary>Captures the whole world and lets a pool thread write it.</summary>
    /// <param name="silent">The player hears nothing of it.</param>
    public void Save(ProgressSource target, bool silent = false) => Capture(target, silent, world =>
    {
        // Lists show the last commit, and nobody would ever collect what is missing in them now.
        playerProxy.Commit();
        var manager = progressProxy.ProgressManager;
        manager.SaveContent(manager.CreateSaveJob(
            target,
            world,
            silent,
            target == ProgressSource.Local ? progressProxy.CreateProgressAdopter() : null,
            result => OnSaved(target, silent, result)));
    });

    /// <summary>Captures what has changed since the last full save, and lets a pool thread write it.</summary>
    public void Adopt()
    {
        if (!CheckLoaded("Progress:Adopt", "adopt", nameof(Adopt)))
            return;

        if (progressProxy.ProgressAdopter is not { HasLostBase: false } adopter)
        {
            Save(ProgressSource.Local);
            return;
        }

        Capture(ProgressSource.Local, false, world =>
        {
            var manager = progressProxy.ProgressManager;
            manager.AdoptContent(manager.CreateAdoptJob(
                ProgressSource.Local, adopter, world, result => OnSaved(ProgressSource.Local, false, result)));
        });
    }

    /// <summary>Whether it is time to save; the weight then counts from zero again.</summary>
    internal bool CheckScoreAndReset(out TimeSpan untilNext)
    {
        lock (syncRootScore)
        {
            untilNext = untilNextDecision - clock.GetElapsedTime(lastDecision);
            if (untilNext > TimeSpan.Zero && CurrentWeight < (int)ProgressScoreWeight.Immediate)
                return false;

            (lastDecision, untilNext) = (clock.GetTimestamp(), untilNextDecision = autosaveInterval);
            if (CurrentWeight < (int)ProgressScoreWeight.Low)
                return false;

            CurrentWeight = 0;
            return isCaptureDue = true;
        }
    }

    private void Execute()
    {
#pragma warning disable CA1031 // the game must not go on as if it saved; the shell ends it in order
        try
        {
            while (WaitUntilDue())
            {
                AdoptAsync();
                lock (syncRootScore)
                    isCaptureDue = false;
            }
        }
        catch (Exception failure)
        {
            Log.Fatal(nameof(ProgressObserverRunner), failure);
        }
#pragma warning restore CA1031
    }

    /// <returns>False when the thread has been stopped, or replaced by another one.</returns>
    private bool WaitUntilDue()
    {
        lock (syncRootScore)
        {
            while (thread == Thread.CurrentThread)
            {
                if (CheckScoreAndReset(out var untilNext))
                    return true;
                Monitor.Wait(syncRootScore, untilNext);
            }

            return false;
        }
    }

    private void Capture(ProgressSource target, bool silent, Action<ItemManager> capture)
    {
        if (!CheckLoaded("Progress:Save", "save", nameof(Save)))
            return;

        playerProxy.Lock();
        try
        {
            if (isStopped)
                return;
            Report(ProgressStatus.Pending, target, silent);
            capture(playerProxy.ItemManager);
        }
        catch
        {
            Report(ProgressStatus.Failed, target, silent);
            throw;
        }
        finally
        {
            playerProxy.Unlock();
        }
    }

    private void AdoptAsync()
    {
        if (CheckLoaded("Progress:AdoptAsync", "adopt", "SaveAsync"))
            Adopt();
    }

    /// <summary>Only the first attempt that is refused is logged.</summary>
    private bool CheckLoaded(string context, string verb, string operation)
    {
        if (IsLoaded)
            return true;

        const string Refusal = "Cannot {0} progress before it was loaded successfully, to prevent data loss, {1}() is ignored!";
        if (!errorLogged)
            Log.Error(context, Refusal, verb, operation);
        errorLogged = true;
        return false;
    }

    private void Flush() => progressProxy.ProgressManager.Flush(ProgressSource.Local, patience);

    private void OnSaved(ProgressSource target, bool silent, ProgressResult result)
    {
        bool failed = result.Status == ProgressResult.ErrorStatus.Failure;
        if (failed)
            Log.Error(target == ProgressSource.Local ? "Progress:Save" : RemoteProxy.LogContext + "Save", result.Error!);
        if (target == ProgressSource.Local)
        {
            progressProxy.IsUnsaved = failed;
            if (failed)
                IncreaseWeight(ProgressScoreWeight.Low); // tries again at the next autosave point
        }

        Report(failed ? ProgressStatus.Failed : ProgressStatus.Completed, target, silent);
        if (!silent)
            progressProxy.HasSaved(result);
    }

    private void Report(ProgressStatus status, ProgressSource target, bool silent)
    {
        if (!silent)
            progressProxy.SaveStatusChanged(status, target);
    }
}
