using Common.Logging;

namespace Vorn.Scenic;

/// <summary>Writes every entry to the log of the platform, with the names of those it comes from.</summary>
public sealed class ScenicNativeLogAppender(IApplicationContext applicationContext) : IAppender
{
    public string Name => GetType().FullName!;

    public void Append(LogEntry logEntry)
    {
        string contexts = string.Join('.', logEntry.Contexts);
        applicationContext.DoNativeLog(contexts == "NULL" ? $"{logEntry}" : $"{contexts}: {logEntry}", logEntry.Level, logEntry.TimeStamp);
    }

    public bool HasLevel(Level level) => true;
}
