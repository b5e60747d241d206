namespace Common.Worker;

public interface IJob
{
    /// <summary>A job that can't run any more is dropped when its turn comes.</summary>
    bool CanRun { get; set; }

    JobType Type { get; }

    JobPriority Priority { get; set; }

    void Execute();
}
