namespace Common.Worker;

/// <summary>Runs jobs in the order of their arrival, on workers that it makes and retires as needed.</summary>
public interface IWorkerPool : IDisposable
{
    string Name { get; }

    /// <summary>Waiting jobs for each worker.</summary>
    float QueueSizeRatio { get; }

    void Resume();

    /// <summary>Resumes the pool if it is paused.</summary>
    void TryResume();

    void Pause();

    /// <returns>False if the pool takes no jobs.</returns>
    bool Enqueue(IJob job);

    /// <inheritdoc cref="Enqueue(IJob)"/>
    bool Enqueue(IEnumerable<IJob> jobs);

    /// <summary>Takes back a job that has run and can run again.</summary>
    bool Reenqueue(IJob job);

    bool RemoveFromQueue(IJob job);

    void ClearQueue();

    /// <summary>A maximum of 0 makes the pool refuse jobs.</summary>
    void SetLimits(ushort minLimit, ushort maxLimit);

    void StopAllWorkers();

    /// <summary>What one worker does.</summary>
    void Run(object worker);
}
