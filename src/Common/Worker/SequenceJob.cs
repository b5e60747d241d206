namespace Common.Worker;

/// <summary>Takes turns with the other jobs of its queue until it can't run any more.</summary>
public abstract class SequenceJob : SimpleJob
{
    protected SequenceJob() => Type = JobType.Sequencing;
}
