/*
 * Keeps log entries of every level in order of arrival, for tests to read back.
 */
using Common.Logging;

namespace Common.Tests;

internal sealed class MemoryAppender : IAppender
{
    public List<LogEntry> Entries { get; } = [];

    public string Name => "memory";

    public void Append(LogEntry logEntry) => Entries.Add(logEntry);

    public bool HasLevel(Level level) => true;
}
