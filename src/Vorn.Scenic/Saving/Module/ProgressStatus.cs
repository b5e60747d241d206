namespace Vorn.Scenic;

public enum ProgressStatus
{
    Unknown = 0,
    Pending = 1,
    Completed = 2,
    Failed = 3,

    /// <summary>Another save is further on than the one being played.</summary>
    Conflicted = 4,
}
