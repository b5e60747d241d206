namespace Tormelin;

internal static class Countdown
{
    /// <summary>The value "timer_seconds": whole seconds, never below 0, counted anew whenever a text asks.</summary>
    /// <param name="ticksLeft">Gets the present tick.</param>
    public static I18nPlaceholders Of(ItemManager world, Func<long, long> ticksLeft) => new()
    {
        { "timer_seconds", world.ToI18nPlaceholder(_ => Math.Max(0, ticksLeft(world.CurrentTick)) / TimeSpan.TicksPerSecond) },
    };
}
