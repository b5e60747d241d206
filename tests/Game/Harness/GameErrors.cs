using Common.Logging;
using Common.Network.Http.Client;

namespace Tormelin.Tests;

/// <summary>The errors of the game that runs. A request of an earlier one may fail much later, when its host is gone.</summary>
internal sealed class GameErrors : IAppender
{
    private readonly ErrorCollector errors = new();

    /// <summary>Threads and tasks inherit it from the run that starts them.</summary>
    private readonly AsyncLocal<object> origin = new();

    private volatile object? run;

    public string Name => nameof(GameErrors);

    public void BeginRun() => run = origin.Value = new();

    public string[] Take() => errors.Take();

    public bool HasLevel(Level level) => errors.HasLevel(level);

    public void Append(LogEntry logEntry)
    {
        if (origin.Value == run || !logEntry.Contexts.Any(IsOfNetwork))
            errors.Append(logEntry);
    }

    private static bool IsOfNetwork(string context) =>
        context == ClientHttpRequestBase.LogContext || context.StartsWith(RemoteProxy.LogContext, StringComparison.Ordinal)
        || context.StartsWith(RemoteModule.LogContext, StringComparison.Ordinal);
}
