namespace Vorn.Scenic;

/// <summary>How an operation on the save game ended, and what went wrong on the way.</summary>
public sealed class ProgressResult
{
    private readonly List<Exception> exceptions = [];

    public enum ErrorStatus
    {
        OK = 0,

        /// <summary>Something failed, but there was another way.</summary>
        Warnings = 127,
        Failure = 255,
    }

    /// <summary>The worst that has happened so far; a later success doesn't improve it.</summary>
    public ErrorStatus Status { get; private set; }

    /// <summary>In the order in which they happened.</summary>
    public IReadOnlyList<Exception> Exceptions => exceptions;

    /// <summary>
    /// What the player should hear of: a save from a newer game, because there is a remedy, else what failed first.
    /// </summary>
    public Exception? Error => exceptions.Find(failure => failure is InvalidVersionException) ?? exceptions.FirstOrDefault();

    public void IncreaseStatus(ErrorStatus status) => Status = status > Status ? status : Status;

    public void AddException(Exception failure, ErrorStatus status)
    {
        exceptions.Add(failure);
        IncreaseStatus(status);
    }
}
