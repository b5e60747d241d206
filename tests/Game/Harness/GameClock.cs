namespace Tormelin.Tests;

/// <summary>The date of a <see cref="HeadlessGame"/>.</summary>
/// <param name="measures">Stretches of time are measured by it too, not in real time.</param>
internal sealed class GameClock(bool measures) : TimeProvider
{
    public DateTimeOffset Now { get; set; } = new(2026, 1, 1, 12, 0, 0, TimeSpan.Zero);

    public TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Utc;

    public override TimeZoneInfo LocalTimeZone => Zone;

    public override long TimestampFrequency => measures ? TimeSpan.TicksPerSecond : base.TimestampFrequency;

    public override DateTimeOffset GetUtcNow() => Now;

    public override long GetTimestamp() => measures ? Now.UtcTicks : base.GetTimestamp();
}
