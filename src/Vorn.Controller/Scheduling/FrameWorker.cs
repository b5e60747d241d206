using Common.Worker;

namespace Vorn.Controller;

/// <summary>Has no life of its own: the pool runs its jobs.</summary>
public class FrameWorker : WorkerBase
{
    protected override bool Start() => true;

    protected override bool InvokeJob(IJob job) => true;

    protected override bool Stop() => true;
}
