/*
 * Sends log entries of every level to standard error, leaving standard output to what Program
 * prints.
 */
using Common.Logging;

namespace Tormelin.Service;

internal sealed class ConsoleAppender : IAppender
{
    public string Name => "Console";

    public bool HasLevel(Level level) => true;

    public void Append(LogEntry logEntry) => Console.Error.WriteLine($"{logEntry.TimeStamp:s} {logEntry}");
}
