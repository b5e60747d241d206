using Common.Logging;

namespace Vorn.Scenic;

/// <summary>After a severe entry the saves go to those who help the player: in the next frame, and once a minute at most.</summary>
public sealed class ScenicSendProgressAppender(IMvcHandler mvc, UpdateHandler updateHandler, TimeProvider clock) : IAppender
{
    private static readonly TimeSpan interval = TimeSpan.FromMinutes(1);

    private DateTimeOffset lastSent = DateTimeOffset.MinValue;

    public string Name => GetType().FullName!;

    public void Append(LogEntry logEntry)
    {
        var now = clock.GetUtcNow();
        if ((now - lastSent).Duration() < interval)
            return;

        lastSent = now;
        updateHandler.RegisterOneShot(_ => mvc.Controller.ExecuteCommand(new ProgressBackupSupportNotification()), 0);
    }

    public bool HasLevel(Level level) => level >= Level.Severe;
}
