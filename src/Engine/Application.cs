using System.Runtime.InteropServices;
using Common.Logging;

namespace Engine;

/// <summary>What a script may ask of the machine it runs on.</summary>
public static class Application
{
    /// <summary>Gets the message, its stack trace and its kind, on the thread that reports it.</summary>
    public static event Action<string, string, LogType>? LogMessageReceived;

    /// <summary>Whether this is a player's game, which is a single program, and not a developer's build.</summary>
    public static bool IsPublished { get; } = typeof(Application).Assembly.Location.Length == 0;

    public static string DeviceModel { get; } = $"{RuntimeInformation.OSDescription} {RuntimeInformation.OSArchitecture}";

    /// <inheritdoc cref="IBackend.GraphicsName"/>
    public static string GraphicsName => Scene.Backend.GraphicsName;

    /// <inheritdoc cref="IBackend.GraphicsMemorySize"/>
    public static int GraphicsMemorySize => Scene.Backend.GraphicsMemorySize;

    /// <summary>In megabytes.</summary>
    public static int SystemMemorySize => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    public static bool IsMinimised => Scene.Backend.Suspended;

    /// <summary>Ends the game: every script gets its last call in the next frame.</summary>
    public static void Quit() => Scene.Backend.Quit();

    /// <summary>The screen does not go dark while the game is open.</summary>
    public static void KeepAwake() => Scene.Backend.KeepAwake();

    /// <summary>For what happens outside of the game's own calls, such as a failure on a thread that nobody waits for.</summary>
    public static void Report(string message, string stackTrace, LogType logType)
    {
        if (LogMessageReceived is { } listeners)
            listeners(message, stackTrace, logType);
        else if (logType is LogType.Error or LogType.Exception)
            Log.Error(nameof(Application), "{0}", $"{message}\n{stackTrace}");
    }

    /// <summary>Shows a page in the player's browser.</summary>
    public static void OpenAddress(string address) => Scene.Backend.OpenAddress(address);

    /// <summary>Lets the player paste a text into any other program.</summary>
    /// <returns>False if the system did not take it: another program may hold the clipboard.</returns>
    public static bool Copy(string text)
    {
        Scene.Backend.Clipboard = text;
        return Scene.Backend.Clipboard == text;
    }

    /// <summary>
    /// Says something to the player where he is looking: in the game or, while it is minimised or after its end, on his desktop.
    /// </summary>
    public static void Notify(string title, string text)
    {
        if (Scene.Backend.Suspended || Scene.Backend.CloseRequested)
            Scene.Backend.Notify(title, text);
        else
            Dialogs.ShowToast(text);
    }
}
