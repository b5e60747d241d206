using Common.Logging;

namespace Tormelin.Scenes;

/// <summary>Keeps the errors that the game would only write down.</summary>
internal sealed class ErrorLog : IAppender
{
    public static readonly ErrorLog Instance = new();

    static ErrorLog() => Log.RegisterAppenders(Instance);

    public List<string> Entries { get; } = [];

    public string Name => nameof(ErrorLog);

    public void Append(LogEntry logEntry) => Entries.Add(logEntry.ToString());

    public bool HasLevel(Level level) => level >= Level.Error;
}
