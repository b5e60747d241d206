namespace Common.Worker;

public abstract partial class WorkerPoolBase<TWorker>
{
    private const int MaxQueueSize = 100_000;
    private const int MinQueueSize = 128;

    private Queue<IJob> queueList = new(MinQueueSize);

    protected object QueueSyncRoot { get; } = new();

    protected int QueueSize
    {
        get
        {
            lock (QueueSyncRoot)
                return queueList.Count;
        }
    }

    public bool Enqueue(IJob job)
    {
        if (!active)
            return false;

        lock (QueueSyncRoot)
            Append(job);
        Nudge();
        return true;
    }

    public bool Enqueue(IEnumerable<IJob> jobs)
    {
        if (!active)
            return false;

        lock (QueueSyncRoot)
        {
            foreach (var job in jobs)
                Append(job);
        }

        Nudge();
        return true;
    }

    public virtual bool Reenqueue(IJob job) => Enqueue(job);

    public bool RemoveFromQueue(IJob job)
    {
        lock (QueueSyncRoot)
            queueList = new Queue<IJob>(queueList.Where(queued => !ReferenceEquals(queued, job)));
        return true;
    }

    public void ClearQueue()
    {
        lock (QueueSyncRoot)
            queueList.Clear();
    }

    /// <summary>Hands the oldest job to the worker; one that can't run any more is dropped instead.</summary>
    /// <remarks>The caller holds the queue's lock.</remarks>
    /// <returns>Whether the worker has a new job.</returns>
    protected bool NextQueue(WorkerBase? worker)
    {
        if (!queueList.TryPeek(out var job))
            return false;

        if (!job.CanRun)
        {
            queueList.Dequeue();
            return false;
        }

        if (worker is null || !worker.TryInvokeJob(job))
            return false;

        queueList.Dequeue();
        Interlocked.Increment(ref runningCounter);
        return true;
    }

    private void Append(IJob job)
    {
        ArgumentNullException.ThrowIfNull(job);
        if (queueList.Count >= MaxQueueSize)
            throw new InvalidOperationException("Queue does not have any space left.");
        queueList.Enqueue(job);
    }
}
