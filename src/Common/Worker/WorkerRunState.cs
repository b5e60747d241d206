namespace Common.Worker;

public enum WorkerRunState
{
    NotStarted = 0,
    Starting = 1,
    Running = 2,
    Suspend = 3,
    Stopping = 4,
}
