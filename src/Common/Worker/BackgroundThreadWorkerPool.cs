using Common.Logging;

namespace Common.Worker;

/// <summary>Runs its jobs on threads that don't keep the game alive.</summary>
public class BackgroundThreadWorkerPool : WorkerPoolBase<BackgroundThreadWorker>
{
    /// <param name="sleepTime">Milliseconds between two runs of an endless job.</param>
    public BackgroundThreadWorkerPool(int sleepTime, ThreadPriority workerPriority) : base(1, 1)
    {
        SleepTime = sleepTime;
        WorkerPriority = workerPriority;
        Shutdown += Pulse;
    }

    public ThreadPriority WorkerPriority { get; }

    public int SleepTime { get; }

    /// <summary>The life of one worker's thread.</summary>
    public override void Run(object worker)
    {
        var self = (BackgroundThreadWorker)worker;
        while (WaitForWork(self))
        {
            lock (QueueSyncRoot)
                NextQueue(self);

            if (self.Job is null)
                continue;

            RunJob(self);
            OnJobExecuted(self);
        }
    }

    protected override void Pulse()
    {
        lock (WaitingLock)
            Monitor.PulseAll(WaitingLock);
    }

    /// <summary>Runs the worker's job, an endless one until it can't run any more.</summary>
    /// <remarks>A failure is logged; the job stays in service.</remarks>
    protected virtual void RunJob(WorkerBase worker)
    {
        var job = worker.Job!;
        do
        {
#pragma warning disable CA1031 // a failure that leaves the thread would end the game
            try
            {
                job.Execute();
            }
            catch (Exception failure) when (failure is not ThreadInterruptedException)
            {
                Log.Error("Worker", failure);
            }
#pragma warning restore CA1031
        }
        while (job.CanRun && job.Type == JobType.Infinity && Sleep());
    }

    protected bool Sleep()
    {
        Thread.Sleep(SleepTime);
        return true;
    }

    // Adding work pulses under the same lock, so no job can arrive unseen between the check and the wait.
    private bool WaitForWork(BackgroundThreadWorker worker)
    {
        lock (WaitingLock)
        {
            while (worker.RunState != WorkerRunState.Stopping)
            {
                if (worker.RunState != WorkerRunState.Suspend && QueueSize > 0)
                    return true;
                Monitor.Wait(WaitingLock);
            }

            return false;
        }
    }
}
