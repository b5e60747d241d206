namespace Common.Logging;

/// <summary>Keeps the errors that would only be written down, for tools and tests that must not overlook one.</summary>
public sealed class ErrorCollector : IAppender
{
    private readonly Lock syncRoot = new();
    private readonly List<string> entries = [];

    public string Name => nameof(ErrorCollector);

    /// <summary>All since the last <see cref="Take"/>, each behind the names of where it comes from.</summary>
    public string[] Entries
    {
        get
        {
            lock (syncRoot)
                return [.. entries];
        }
    }

    public void Append(LogEntry logEntry)
    {
        lock (syncRoot)
            entries.Add($"{string.Join('.', logEntry.Contexts)}: {logEntry}");
    }

    public bool HasLevel(Level level) => level >= Level.Error;

    /// <summary>Hands over the entries and forgets them.</summary>
    public string[] Take()
    {
        lock (syncRoot)
        {
            string[] taken = Entries;
            entries.Clear();
            return taken;
        }
    }
}
