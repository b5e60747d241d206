using Common.Worker;

namespace Vorn.Controller;

/// <summary>
/// Runs jobs on the thread of its frames. A frame takes so many jobs from the head of the queue, the next one goes on
/// behind them: however many there are, each gets its turn and no frame gets long. Where frames are slow each takes more,
/// so that a turn comes as soon as elsewhere.
/// </summary>
/// <param name="jobsPerFrame">At full speed. A job runs at most once per frame.</param>
public sealed class FrameWorkerPool(int jobsPerFrame) : WorkerPoolBase<FrameWorker>(1, 1), IUpdateable
{
    // A frame makes up for so many at the most, or the slowest would get slower still.
    private const float FullSpeed = 60, MostFrames = 10;

    private FrameWorker? worker;

    public void Update(float deltaTime)
    {
        float frames = Math.Clamp(deltaTime * FullSpeed, 1, MostFrames);
        for (int left = (int)Math.Min(jobsPerFrame * frames, QueueSize); left > 0; left--)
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
