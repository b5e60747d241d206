namespace Vorn.Model;

/// <summary>The clock of the game counts ticks; content gives its durations in seconds.</summary>
public static class GameTime
{
    /// <summary>The tick so many seconds later, to the millisecond.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The time lies outside the years 1 to 9999.</exception>
    public static long AddSeconds(long tick, double seconds)
    {
        double milliseconds = Math.Round(seconds * 1000, MidpointRounding.AwayFromZero);
        return new DateTime(tick).AddTicks((long)(milliseconds * TimeSpan.TicksPerMillisecond)).Ticks;
    }

    /// <summary>What a countdown shows while so many ticks are left; 0 when its time has passed.</summary>
    public static long GetWholeSeconds(long ticksLeft) => Math.Max(0, ticksLeft) / TimeSpan.TicksPerSecond;
}
