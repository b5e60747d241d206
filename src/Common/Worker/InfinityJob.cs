namespace Common.Worker;

/// <summary>Keeps a worker for itself until it can't run any more.</summary>
public abstract class InfinityJob : SimpleJob
{
    protected InfinityJob() => Type = JobType.Infinity;
}
