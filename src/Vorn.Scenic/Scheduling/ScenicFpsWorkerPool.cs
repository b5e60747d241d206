using System.Diagnostics;
using Common.Logging;
using Common.Worker;

namespace Vorn.Scenic;

/// <summary>Runs jobs on threads; those that repeat themselves get one turn in the time of a frame.</summary>
public sealed class ScenicFpsWorkerPool(ThreadPriority priority) : BackgroundThreadWorkerPool(0, priority)
{
    private readonly Lock requeueSyncRoot = new();
    private List<IJob> requeueList = [];
    private long lastStart;
    private volatile float delta;

    /// <summary>Call it in every frame.</summary>
    public void Update(float deltaTime) => delta = deltaTime;

    public override bool Reenqueue(IJob job)
    {
        lock (requeueSyncRoot)
        {
            if (job is null)
                Log.Error("Worker", "Reenqueue null job");
            else
                requeueList.Add(job);
        }

        BeginNextCycle();
        return true;
    }

    protected override void RunJob(WorkerBase worker)
    {
        Interlocked.CompareExchange(ref lastStart, Stopwatch.GetTimestamp(), 0);
        base.RunJob(worker);
        // If the last job of a cycle does not come again, the others must not wait for it.
        if (worker.Job is not { CanRun: true, Type: JobType.Sequencing })
            BeginNextCycle();
    }

    private void BeginNextCycle()
    {
        List<IJob> batch;
        lock (requeueSyncRoot)
        {
            if (QueueSize > 0 || requeueList.Count == 0)
                return;
            (batch, requeueList) = (requeueList, []);
        }

        var rest = TimeSpan.FromSeconds(delta) - Stopwatch.GetElapsedTime(Interlocked.Exchange(ref lastStart, 0));
        if (rest > TimeSpan.Zero)
            Thread.Sleep(rest);
        Enqueue(batch);
    }
}
