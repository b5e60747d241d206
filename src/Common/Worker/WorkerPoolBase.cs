using Common.Collection;
using Common.Logging;

namespace Common.Worker;

/// <inheritdoc/>
/// <remarks>
/// Locks are taken in this order: waiting, then queue or workers (never both), then a single worker.
/// </remarks>
public abstract partial class WorkerPoolBase<TWorker> : IWorkerPool
    where TWorker : WorkerBase, new()
{
    private volatile bool active = true;
    private volatile bool paused = true;
    private long runningCounter;
    private ushort workerMaxLimit;
    private ushort workerMinLimit;

    protected WorkerPoolBase(ushort minLimit, ushort maxLimit) => SetLimits(minLimit, maxLimit);

    /// <summary>All workers were stopped.</summary>
    public event Action? Shutdown;

    public string Name => GetType().FullName!;

    public float QueueSizeRatio
    {
        get
        {
            int workers;
            lock (WorkerSyncRoot)
                workers = Workers.Count;
            return workers == 0 ? 0 : (float)QueueSize / workers;
        }
    }

    /// <summary>For subclasses whose idle workers wait.</summary>
    protected object WaitingLock { get; } = new();

    protected object WorkerSyncRoot { get; } = new();

    protected EnhancedHashSet<TWorker> Workers { get; } = [];

    /// <summary>Jobs that workers hold.</summary>
    protected long RunningCount => Interlocked.Read(ref runningCounter);

    public void SetLimits(ushort minLimit, ushort maxLimit)
    {
        if (maxLimit < minLimit)
            throw new ArgumentException("maxLimit < minLimit", nameof(maxLimit));

        workerMinLimit = minLimit;
        workerMaxLimit = maxLimit;
        active = maxLimit != 0;
    }

    public void Resume()
    {
        paused = false;
        lock (WorkerSyncRoot)
        {
            foreach (var worker in Workers)
                worker.Resume();
        }

        Nudge();
    }

    public void TryResume()
    {
        if (paused)
            Resume();
    }

    public void Pause()
    {
        paused = true;
        lock (WorkerSyncRoot)
        {
            foreach (var worker in Workers)
                worker.Suspend();
        }
    }

    /// <summary>Jobs that come later get new workers.</summary>
    public void StopAllWorkers()
    {
        lock (WorkerSyncRoot)
        {
            foreach (var worker in Workers)
                Stop(worker);
            Workers.Clear();
        }

        Shutdown?.Invoke();
    }

    public abstract void Run(object worker);

    public void Dispose()
    {
        Dispose(true);
        GC.SuppressFinalize(this);
    }

    internal void Retire(TWorker worker)
    {
        lock (WorkerSyncRoot)
        {
            Workers.Remove(worker);
            Stop(worker);
        }

        // A job may have come meanwhile and counted on this worker.
        if (active && QueueSize > 0)
            Nudge();
    }

    protected virtual void Dispose(bool disposing)
    {
        active = false;
        StopAllWorkers();
        ClearQueue();
    }

    /// <summary>Wakes the idle workers.</summary>
    protected abstract void Pulse();

    /// <summary>Called by the subclass when a worker has run its job once.</summary>
    protected void OnJobExecuted(WorkerBase worker)
    {
        ArgumentNullException.ThrowIfNull(worker);
        if (worker.Job is not { } job)
            return;

        if (job.CanRun && job.Type == JobType.Infinity)
            return;
        if (job.CanRun && job.Type == JobType.Sequencing)
            Reenqueue(job);
        worker.ReleaseJob();
    }

    private void Stop(TWorker worker)
    {
        worker.Shutdown(out bool hadJob);
        if (hadJob)
            Interlocked.Decrement(ref runningCounter);
    }

    private void Nudge()
    {
        long running = RunningCount;
        lock (WorkerSyncRoot)
        {
            for (int missing = workerMinLimit - Workers.Count; missing > 0; missing--)
                AddWorker();
            if (running == Workers.Count && running < workerMaxLimit)
                AddWorker();
        }

        Pulse();
    }

    private void AddWorker()
    {
        var worker = new TWorker();
        worker.Complete += OnWorkerComplete; // before it starts: it may be done with its first job at once
        if (worker.Startup(this))
        {
            Workers.Add(worker);
        }
        else
        {
            Log.Error("Worker", "Could not start worker, dispose it.");
            worker.Shutdown();
        }
    }

    private void OnWorkerComplete(WorkerBase worker)
    {
        long running = Interlocked.Decrement(ref runningCounter);
        bool isSurplus = running >= workerMinLimit && QueueSize == 0;
        if (isSurplus || RunningCount > workerMaxLimit)
            Retire((TWorker)worker);
    }
}
