using System.Collections;
using Common.Logging;
using Common.Worker;

namespace Vorn.Scenic;

/// <summary>
/// Runs jobs on the main thread, so that many go on a little in every frame: each worker makes one step of its job.
/// Jobs are queued on the main thread too.
/// </summary>
public sealed class ScenicStepperWorkerPool : WorkerPoolBase<ScenicStepperWorker>
{
    public const float DefaultWaitSeconds = 0.002f;

    // The scene has no physics, but things that want an even pace may count on this one.
    private const float FixedSeconds = 0.02f;

    private readonly List<ScenicStepperWorker> stepping = [];

    /// <summary>It has one worker until it gets other limits.</summary>
    /// <param name="sceneScript">The pool works as long as this script's object is active.</param>
    public ScenicStepperWorkerPool(
        SceneScript sceneScript, WaitStrategyType waitStrategy = WaitStrategyType.Default, float waitSeconds = DefaultWaitSeconds)
        : base(1, 1) => sceneScript.StartRoutine(RunUnlessInterrupted(waitStrategy switch
        {
            WaitStrategyType.WaitForEndOfFrame => Wait.EndOfFrame,
            WaitStrategyType.WaitForFixedUpdate => new Wait(FixedSeconds),
            WaitStrategyType.WaitForSeconds => new Wait(waitSeconds),
            _ => null,
        }));

    /// <summary>What the workers wait for between two steps. None makes more than one step in a frame.</summary>
    public enum WaitStrategyType
    {
        /// <summary>The next frame.</summary>
        NULL = 0,
        WaitForEndOfFrame = 1,
        WaitForFixedUpdate = 2,
        WaitForSeconds = 3,
        Default = WaitForSeconds,
    }

    public override void Run(object worker)
    {
        var self = (ScenicStepperWorker)worker;
        if (self.Job is not { } job)
            return;

#pragma warning disable CA1031 // a broken job would keep its worker for ever
        try
        {
            job.Execute();
        }
        catch (Exception failure)
        {
            Log.Error("Worker", failure);
            job.CanRun = false;
        }
#pragma warning restore CA1031
        OnJobExecuted(self);
    }

    /// <summary>Gives waiting jobs to idle workers.</summary>
    protected override void Pulse()
    {
        while (QueueSize > 0 && FindIdleWorker() is { } worker)
        {
            lock (QueueSyncRoot)
                NextQueue(worker);
        }
    }

    private ScenicStepperWorker? FindIdleWorker()
    {
        lock (WorkerSyncRoot)
        {
            foreach (var worker in Workers)
            {
                if (worker is { Job: null, RunState: WorkerRunState.Running })
                    return worker;
            }
        }

        return null;
    }

    private IEnumerator RunUnlessInterrupted(Wait? wait)
    {
        while (true)
        {
            yield return wait;
            Pulse();
            // Workers come and go while their jobs run.
            lock (WorkerSyncRoot)
                stepping.AddRange(Workers);
            foreach (var worker in stepping)
            {
                if (worker.RunState == WorkerRunState.Running)
                    Run(worker);
            }

            stepping.Clear();
        }
    }
}
