namespace Vorn.Scenic;

/// <summary>
/// Tells the player on his desktop that something is ready, while the game is minimised. A game that is closed reminds
/// nobody; nor does one that is on the screen, where he may have seen to it long ago.
/// </summary>
public sealed class ScenicServiceReminder(UpdateHandler updateHandler, TimeProvider clock)
{
    // By the clock: no frames pass while the computer sleeps.
    private const float CheckSeconds = 1;

    private readonly Dictionary<int, Action<float>> waiting = [];
    private readonly Dictionary<string, Channel> channels = [];

    /// <summary>A phone lets the player mute each channel; a desktop knows none, so they are only kept.</summary>
    public Channel GetNotificationChannel(string channelId) =>
        channels.TryGetValue(channelId, out var known)
            ? known
            : channels[channelId] = new(channelId, $"{channelId}_Name", $"{channelId}_Desc");

    /// <param name="reminderId">A new reminder takes the place of an older one with its number.</param>
    public void EnqueueReminderOneTime(string title, string text, int triggerAtSeconds, int reminderId) =>
        Enqueue(title, text, triggerAtSeconds, null, reminderId);

    /// <inheritdoc cref="EnqueueReminderOneTime"/>
    public void EnqueueReminderRepeating(string title, string text, int triggerAtSeconds, int intervalInSeconds, int reminderId) =>
        Enqueue(title, text, triggerAtSeconds, intervalInSeconds, reminderId);

    public void CancelAll()
    {
        foreach (int reminderId in waiting.Keys.ToList())
            Cancel(reminderId);
    }

    private void Enqueue(string title, string text, int triggerAtSeconds, int? intervalInSeconds, int reminderId)
    {
        GetNotificationChannel($"Tormelin_{reminderId}");
        Cancel(reminderId);
        var due = clock.GetUtcNow().AddSeconds(triggerAtSeconds);
        waiting[reminderId] = Remind;
        updateHandler.Register(Remind, CheckSeconds, CheckSeconds, 0);

        void Remind(float delta)
        {
            if (clock.GetUtcNow() < due)
                return;

            if (intervalInSeconds is { } interval)
                due = clock.GetUtcNow().AddSeconds(interval);
            else
                Cancel(reminderId);
            if (Application.IsMinimised)
                Application.Notify(title, text);
        }
    }

    private void Cancel(int reminderId)
    {
        if (waiting.Remove(reminderId, out var remind))
            updateHandler.Unregister(remind);
    }

    public sealed record Channel(string Id, string Name, string Description, int Importance = 3);
}
