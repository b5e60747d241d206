using System.Collections.Concurrent;

namespace Vorn.Scenic;

/// <summary>
/// A store and the jobs that wait for it. They run one at a time, in the order in which the world was captured, on a pool
/// thread or on the thread that calls <see cref="Flush"/>.
/// </summary>
internal sealed class StoreQueue(IProgressIO store)
{
    private readonly ConcurrentQueue<Action<IProgressIO>> jobs = [];
    private readonly Lock working = new();

    public IProgressIO Store => store;

    /// <param name="job">Must not fail.</param>
    public void Enqueue(Action<IProgressIO> job)
    {
        jobs.Enqueue(job);
        ThreadPool.UnsafeQueueUserWorkItem(static queue => queue.Flush(Timeout.InfiniteTimeSpan), this, preferLocal: false);
    }

    /// <summary>Returns when everything that waited is done.</summary>
    /// <returns>False if a job of another thread took longer than the limit.</returns>
    public bool Flush(TimeSpan limit)
    {
        if (!working.TryEnter(limit))
            return false;
        try
        {
            while (jobs.TryDequeue(out var job))
                job(store);
            return true;
        }
        finally
        {
            working.Exit();
        }
    }

    /// <summary>Asks the store something between two jobs.</summary>
    public T Run<T>(Func<IProgressIO, T> question)
    {
        lock (working)
            return question(store);
    }

    /// <inheritdoc cref="Run{T}"/>
    public void Run(Action<IProgressIO> action)
    {
        lock (working)
            action(store);
    }
}
