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
    private readonly List<ScenicStepperWorker> stepping = [];

    /// <param name="sceneScript">The pool works as long as this script's object is active.</param>
    public ScenicStepperWorkerPool(SceneScript sceneScript, ushort minLimit, ushort maxLimit)
        : base(minLimit, maxLimit) => sceneScript.StartRoutine(RunUnlessInterrupted());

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

    private IEnumerator RunUnlessInterrupted()
    {
        while (true)
        {
            yield return null;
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
