using Common.Logging;

namespace Vorn.Scenic;

/// <summary>The console's own log; the game's log does not write into it. May be called on any thread.</summary>
public sealed class ConsoleLogger : IConsoleLogger
{
    public static ConsoleLogger Instance { get; } = new();

    /// <summary>The oldest first. Lock the list to read it.</summary>
    public List<ConsoleLog> Logs { get; } = [];

    public void Log(string logString, string stackTrace = "", ConsoleLogType logType = ConsoleLogType.InternalInfo)
    {
        lock (Logs)
            Logs.Add(new(logString, stackTrace, logType));
    }

    public void Log(string logString, string stackTrace, Level level) => Log(
        logString,
        stackTrace,
        level >= Level.Error ? ConsoleLogType.Error : level >= Level.Warn ? ConsoleLogType.Warning : ConsoleLogType.Info);
}
