namespace Common.Worker;

/// <summary>A mark for people: queues are strictly first in, first out.</summary>
public enum JobPriority
{
    Lowest = 0,
    BelowNormal = 1,
    Normal = 2,
    AboveNormal = 3,
    Highest = 4,
}
