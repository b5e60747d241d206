namespace Common.Worker;

public enum WorkerJobState
{
    Idle = 0,
    Busy = 1,
}
