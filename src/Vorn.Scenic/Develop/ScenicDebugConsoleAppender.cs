using Common.Logging;

namespace Vorn.Scenic;

/// <summary>Shows the log on the screen until an entry ends with "STARTUP": for a start that hangs where no file can be read.</summary>
public sealed class ScenicDebugConsoleAppender : IAppender
{
    // The shadow first, so that it lies behind.
    private readonly ScenicDebugConsole debugConsoleShadow = Create(new(0, 0, 0), 21, 1), debugConsole = Create(Color32.White, 20, 0);
    private bool isClosed;

    public string Name => GetType().FullName!;

    public bool HasLevel(Level level) => level >= Level.Debug;

    public void Append(LogEntry logEntry)
    {
        if (isClosed)
            return;

        string text = logEntry.ToString();
        isClosed = text.EndsWith("STARTUP", StringComparison.Ordinal);
        foreach (var console in new[] { debugConsole, debugConsoleShadow })
        {
            console.AppendLog($"{logEntry.TimeStamp}: {text}");
            if (isClosed)
                console.Close();
        }
    }

    private static ScenicDebugConsole Create(Color32 color, float spaceHorizontal, float spaceVertical)
    {
        var console = new SceneObject("DebugConsole", UiRoot.Current?.Object).Add<ScenicDebugConsole>();
        console.SetTextColorAndSpace(color, spaceHorizontal, spaceVertical);
        return console;
    }
}
