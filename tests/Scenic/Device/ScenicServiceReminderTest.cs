namespace Vorn.Scenic.Tests;

public sealed class ScenicServiceReminderTest : SceneFixture
{
    [Test]
    public void AMinimisedGameRemindsOnTheDesktop()
    {
        var (frames, clock) = (new UpdateHandler(), new Clock());
        var reminder = new ScenicServiceReminder(frames, clock);
        Backend.Suspended = true;
        reminder.EnqueueReminderOneTime("Tormelin", "too early", 1, 101);
        reminder.EnqueueReminderOneTime("Tormelin", "The wheat is ripe.", 5, 101);
        reminder.EnqueueReminderRepeating("Tormelin", "never", 5, 5, 102);
        reminder.CancelAll();
        reminder.EnqueueReminderOneTime("Tormelin", "The wheat is ripe.", 5, 101);
        for (int second = 0; second < 12; second++)
        {
            clock.Now = clock.Now.AddSeconds(1);
            frames.Update(1);
        }

        Assert.That(Backend.Notices, Is.EqualTo(["Tormelin: The wheat is ripe."]));
        var channel = reminder.GetNotificationChannel("Tormelin_101");
        Assert.That(reminder.GetNotificationChannel("Tormelin_101"), Is.SameAs(channel).And.Property("Name").EqualTo("Tormelin_101_Name"));
    }

    private sealed class Clock : TimeProvider
    {
        public DateTimeOffset Now { get; set; }

        public override DateTimeOffset GetUtcNow() => Now;
    }
}
