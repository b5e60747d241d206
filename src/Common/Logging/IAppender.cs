namespace Common.Logging;

/// <summary>Takes the log's entries, one at a time, on the thread that logs.</summary>
/// <remarks>
/// <see cref="Append"/> may only store or queue the entry. The logger is locked meanwhile: an appender that runs
/// commands or waits for another lock there can freeze the game.
/// </remarks>
public interface IAppender
{
    string Name { get; }

    void Append(LogEntry logEntry);

    bool HasLevel(Level level);
}
