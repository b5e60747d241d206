using System.Globalization;

namespace Common.Worker;

/// <summary>A worker with a thread of its own, which looks for jobs by itself.</summary>
public sealed class BackgroundThreadWorker : WorkerBase
{
    private static long instanceCounter;

    private Thread? thread;

    /// <summary>Leaves its pool and ends its job, also in the middle of a wait. A job that only computes gets to its end.</summary>
    public void Abort()
    {
        if (thread is not { IsAlive: true })
            return;

        Job?.CanRun = false;
        ((BackgroundThreadWorkerPool)Pool).Retire(this);
        thread.Interrupt();
    }

    protected override bool Start()
    {
        if (thread is not null)
            return true;

        var pool = (BackgroundThreadWorkerPool)Pool;
        string number = Interlocked.Increment(ref instanceCounter).ToString(CultureInfo.InvariantCulture);
        thread = new Thread(Work)
        {
            Name = $"{pool.Name}_T{number}",
            IsBackground = true,
            Priority = pool.WorkerPriority,
        };
        thread.Start();
        return true;
    }

    protected override bool InvokeJob(IJob job) => true;

    protected override bool Stop() => true;

    private void Work()
    {
        try
        {
            Pool.Run(this);
        }
        catch (ThreadInterruptedException)
        {
            // The worker was aborted while it waited.
        }
    }
}
