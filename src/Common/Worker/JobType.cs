namespace Common.Worker;

/// <summary>What becomes of a job that has run and could run again.</summary>
public enum JobType
{
    /// <summary>It is finished.</summary>
    Normal = 0,

    /// <summary>It goes to the end of the queue.</summary>
    Sequencing = 1,

    /// <summary>Its worker keeps it and runs it again.</summary>
    Infinity = 2,
}
