using Common.Worker;

namespace Vorn.Controller;

/// <summary>
/// Runs jobs on the thread of its frames. A frame takes so many jobs from the head of the queue, the next one goes on
/// behind them: however many there are, each gets its turn and no frame gets long.
/// </summary>
/// <param name="jobsPerFrame">A job runs at most once per frame.</param>
public sealed class FrameWorkerPool(int jobsPerFrame) : WorkerPoolBase<FrameWorker>(1, 1), IUpdateable
{
    private FrameWorker? worker;

    public void Update(float deltaTime)
    {
        for (int left = Math.Min(jobsPerFrame, QueueSize); left > 0; left--)
        {
            if (TakeJob() is { } busy)
                Run(busy);
        }
    }

    public override void Run(object worker)
    {
        var self = (FrameWorker)worker;
        try
        {
            self.Job!.Execute();
        }
        finally
        {
            OnJobExecuted(self);
        }
    }

    // Jobs wait for the next frame.
    protected override void Pulse() { }

    private FrameWorker? TakeJob()
    {
        if (worker is null or { RunState: WorkerRunState.Stopping })
        {
            lock (WorkerSyncRoot)
                worker = Workers.FirstOrDefault();
        }

        if (worker is null or { RunState: WorkerRunState.Suspend })
            return null;

        lock (QueueSyncRoot)
            return NextQueue(worker) ? worker : null;
    }
}
