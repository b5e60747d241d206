namespace Vorn.Scenic;

/// <summary>
/// Tells the player on his desktop that something is ready, while the game is minimised. A game that is closed reminds
/// nobody; nor does one that is on the screen, where he may have seen to it long ago.
/// </summary>
public sealed class ScenicServiceReminder(UpdateHandler updateHandler)
{
    private readonly Dictionary<int, Action<float>> waiting = [];
    private readonly Dictionary<string, Channel> channels = [];

    /// <summary>A phone lets the player mute each channel; a desktop knows none, so they are only kept.</summary>
    public Channel GetNotificationChannel(string channelId) =>
        channels.TryGetValue(channelId, out var known)
            ? known
            : channels[channelId] = new(channelId, $"{channelId}_Name", $"{channelId}_Desc");

    /// <param name="reminderId">A new reminder takes the place of an older one with its number.</param>
    public void EnqueueReminderOneTime(string title, string text, int triggerAtSeconds, int reminderId)
    {
        MakeRoom(reminderId);
        void Remind(float delta)
        {
            waiting.Remove(reminderId);
            Notify(title, text);
        }

        waiting[reminderId] = Remind;
        updateHandler.RegisterOneShot(Remind, triggerAtSeconds);
    }

    /// <inheritdoc cref="EnqueueReminderOneTime"/>
    public void EnqueueReminderRepeating(string title, string text, int triggerAtSeconds, int intervalInSeconds, int reminderId)
    {
        MakeRoom(reminderId);
        void Remind(float delta) => Notify(title, text);
        waiting[reminderId] = Remind;
        updateHandler.Register(Remind, intervalInSeconds, triggerAtSeconds, 0);
    }

    public void CancelAll()
    {
        foreach (int reminderId in waiting.Keys.ToList())
            Cancel(reminderId);
    }

    private static void Notify(string title, string text)
    {
        if (Application.IsMinimised)
            Application.Notify(title, text);
    }

    private void MakeRoom(int reminderId)
    {
        GetNotificationChannel($"Tormelin_{reminderId}");
        Cancel(reminderId);
    }

    private void Cancel(int reminderId)
    {
        if (waiting.Remove(reminderId, out var remind))
            updateHandler.Unregister(remind);
    }

    public sealed record Channel(string Id, string Name, string Description, int Importance = 3);
}
