namespace Common.Logging;

/// <summary>Hands every entry to the appenders, in the order of their registration.</summary>
public sealed class Logger : IDisposable
{
    private readonly List<IAppender> appenders = [];
    private readonly HashSet<IAppender> broken = [];
    private readonly ThreadLocal<ContextStack> contexts = new(static () => new ContextStack());

    /// <summary>The names of this thread.</summary>
    public ContextStack Contexts => contexts.Value!;

    /// <summary>True for every level: each appender chooses for itself what it writes.</summary>
#pragma warning disable CA1822, IDE0060 // callers ask their logger
    public bool IsEnabledFor(Level level) => true;
#pragma warning restore CA1822, IDE0060

    public IAppender RegisterAppender(IAppender appender)
    {
        lock (appenders)
            appenders.Add(appender);
        return appender;
    }

    public void RemoveAppender(IAppender appender)
    {
        lock (appenders)
            appenders.Remove(appender);
    }

    public void Log(Level level, object? message) => Dispatch(level, message, [], null);

    public void Log(Level level, Exception failure) => Dispatch(level, null, [], failure);

    public void LogFormat(Level level, object? format, params ReadOnlySpan<object?> args) =>
        Dispatch(level, format, args.ToArray(), null);

    public void Dispose() => contexts.Dispose();

    private void Dispatch(Level level, object? message, object?[] args, Exception? failure)
    {
        var now = LocalTime.Now;
        var entry = new LogEntry(level, now, Contexts.GetContextContents(), message, args, failure);
        lock (appenders)
        {
            // By index: an appender may log itself, and an entry may lead to another appender.
            for (int i = 0; i < appenders.Count; i++)
                Append(appenders[i], entry);
        }
    }

    private void Append(IAppender appender, LogEntry entry)
    {
#pragma warning disable CA1031 // logging never fails, and the next appender gets the entry all the same
        try
        {
            if (!appender.HasLevel(entry.Level))
                return;

            lock (appender)
                appender.Append(entry);
        }
        catch (Exception failure)
        {
            if (broken.Add(appender))
                Complain($"Log appender {appender.GetType().Name} failed: {failure}");
        }
#pragma warning restore CA1031
    }

    private static void Complain(string text)
    {
        try
        {
            Console.Error.WriteLine(text);
        }
        catch (IOException)
        {
            // The terminal has been closed.
        }
    }
}
