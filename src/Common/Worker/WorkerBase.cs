namespace Common.Worker;

/// <summary>One worker of a pool. What it is and how it waits is up to the subclass.</summary>
public abstract class WorkerBase
{
    private volatile WorkerRunState runState;
    private volatile WorkerJobState jobState;
    private volatile IJob? job;

    /// <summary>The worker has released its job.</summary>
    public event Action<WorkerBase>? Complete;

    public IWorkerPool Pool { get; private set; } = null!;

    public WorkerRunState RunState => runState;

    public WorkerJobState JobState => jobState;

    public IJob? Job => job;

    protected object SyncRoot { get; } = new();

    public bool Startup(IWorkerPool parentPool)
    {
        ArgumentNullException.ThrowIfNull(parentPool);
        lock (SyncRoot)
        {
            Pool = parentPool;
            runState = WorkerRunState.Starting;
            bool started = Start();
            runState = started ? WorkerRunState.Running : WorkerRunState.NotStarted;
            return started;
        }
    }

    /// <summary>Stops the worker for good. A job it is running still comes to its end.</summary>
    public bool Shutdown() => Shutdown(out _);

    public void Resume() => ChangeState(WorkerRunState.Suspend, WorkerRunState.Running);

    public void Suspend() => ChangeState(WorkerRunState.Running, WorkerRunState.Suspend);

    /// <returns>Whether the worker has taken this job; one that has a job or was stopped takes none.</returns>
    public bool TryInvokeJob(IJob job)
    {
        ArgumentNullException.ThrowIfNull(job);
        lock (SyncRoot)
        {
            if (this.job is not null || runState == WorkerRunState.Stopping)
                return false;

            this.job = job;
            if (InvokeJob(job))
                jobState = WorkerJobState.Busy;
            return true;
        }
    }

    public void ReleaseJob()
    {
        Action<WorkerBase>? complete;
        lock (SyncRoot)
        {
            job = null;
            jobState = WorkerJobState.Idle;
            complete = Complete;
        }

        complete?.Invoke(this);
    }

    /// <param name="hadJob">A job was left whose end nobody will hear of.</param>
    internal bool Shutdown(out bool hadJob)
    {
        lock (SyncRoot)
        {
            hadJob = false;
            if (runState is WorkerRunState.Stopping or WorkerRunState.NotStarted)
                return true;

            hadJob = job is not null;
            Complete = null;
            runState = WorkerRunState.Stopping;
            return Stop();
        }
    }

    /// <returns>Whether the worker could start.</returns>
    protected abstract bool Start();

    /// <returns>Whether the worker has begun with the job.</returns>
    protected abstract bool InvokeJob(IJob job);

    protected abstract bool Stop();

    private void ChangeState(WorkerRunState from, WorkerRunState to)
    {
        lock (SyncRoot)
        {
            if (runState == from)
                runState = to;
        }
    }
}
