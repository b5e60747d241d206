using System.Globalization;

namespace Common.Logging;

/// <summary>One record of the log. Its text is made when the first appender asks for it.</summary>
public sealed class LogEntry
{
    internal const string NullString = "<NULL>";

    private readonly object syncRoot = new();
    private readonly object? message;
    private readonly object?[] args;
    private readonly Exception? exception;
    private string? formatted;

    internal LogEntry(
        Level level, DateTime timeStamp, IReadOnlyCollection<string> contexts, object? message, object?[] args,
        Exception? exception)
    {
        Level = level;
        TimeStamp = timeStamp;
        Contexts = contexts;
        ThreadId = Environment.CurrentManagedThreadId;
        this.message = message;
        this.args = args;
        this.exception = exception;
    }

    public Level Level { get; }

    /// <summary>Local time of the device.</summary>
    public DateTime TimeStamp { get; }

    /// <summary>The name of the one logger.</summary>
    public string InstanceName { get; } = "ILog";

    public int ThreadId { get; }

    /// <summary>Always empty: <see cref="Contexts"/> tell where an entry comes from.</summary>
    public string Source { get; } = "";

    /// <summary>Where the entry comes from, the innermost name first; the single "NULL" when nobody said.</summary>
    public IReadOnlyCollection<string> Contexts { get; }

    public override string ToString()
    {
        lock (syncRoot)
            return formatted ??= Format();
    }

    private string Format()
    {
#pragma warning disable CA1031 // a broken message must not break what is logged
        try
        {
            if (exception is not null)
                return exception.ToString();
            if (message is null)
                return NullString;

            string text = message.ToString() ?? "";
            return args.Length > 0 ? string.Format(CultureInfo.CurrentCulture, text, args) : text;
        }
        catch (Exception)
        {
            return "";
        }
#pragma warning restore CA1031
    }
}
