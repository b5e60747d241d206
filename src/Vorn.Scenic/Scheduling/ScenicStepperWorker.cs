using Common.Worker;

namespace Vorn.Scenic;

/// <summary>Holds a job; its pool runs it step by step.</summary>
public sealed class ScenicStepperWorker : WorkerBase
{
    protected override bool Start() => true;

    protected override bool InvokeJob(IJob job) => true;

    protected override bool Stop() => true;
}
