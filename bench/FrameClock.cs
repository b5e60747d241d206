namespace Bench;

/// <summary>Goes on with the frames, however quickly they are computed: a minute of frames holds all that happens in a minute.</summary>
internal sealed class FrameClock : TimeProvider
{
    private DateTimeOffset now = System.GetUtcNow();

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override DateTimeOffset GetUtcNow() => now;

    public override long GetTimestamp() => now.UtcTicks;

    public void Advance(float seconds) => now += TimeSpan.FromSeconds(seconds);
}
