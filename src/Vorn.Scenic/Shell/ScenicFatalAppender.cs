using Common.Logging;

namespace Vorn.Scenic;

/// <summary>After a fatal entry the game saves and ends, in the next frame and on the main thread.</summary>
internal sealed class ScenicFatalAppender(IMvcHandler mvc, UpdateHandler updateHandler) : IAppender
{
    public string Name => GetType().FullName!;

    public void Append(LogEntry logEntry) =>
        updateHandler.RegisterOneShot(_ => mvc.Controller.ExecuteCommand(new ScenicViewShutdownInvokeNotification()), 0);

    public bool HasLevel(Level level) => level >= Level.Fatal;
}
