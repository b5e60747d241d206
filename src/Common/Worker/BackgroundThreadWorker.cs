using System.Globalization;

namespace Common.Worker;

/// <summary>A worker with a thread of its own, which looks for jobs by itself.</summary>
public sealed class BackgroundThreadWorker : WorkerBase
{
    private static long instanceCounter;

    private Thread? thread;

    protected override bool Start()
    {
        if (thread is not null)
            return true;

        var pool = (BackgroundThreadWorkerPool)Pool;
        string number = Interlocked.Increment(ref instanceCounter).ToString(CultureInfo.InvariantCulture);
        thread = new Thread(() => pool.Run(this))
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
}
