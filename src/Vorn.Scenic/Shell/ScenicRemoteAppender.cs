using Common.Logging;

namespace Vorn.Scenic;

/// <summary>Hands entries from a level on to those who report them, on the thread that logs and behind the logger's locks.</summary>
public sealed class ScenicRemoteAppender : IAppender
{
    private readonly Level logLevel;

    public ScenicRemoteAppender(Level logLevel, Action<string, string, DateTime> callback)
    {
        this.logLevel = logLevel;
        Callback += callback;
    }

    /// <summary>Called with the entry's first context, its text and its time.</summary>
    public event Action<string, string, DateTime>? Callback;

    public string Name => GetType().FullName!;

    public void Append(LogEntry logEntry) => Callback?.Invoke(logEntry.Contexts.First(), logEntry.ToString(), logEntry.TimeStamp);

    public bool HasLevel(Level level) => level >= logLevel;
}
