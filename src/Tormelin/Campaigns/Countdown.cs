namespace Tormelin;

internal static class Countdown
{
    /// <summary>The value "timer_seconds": whole seconds until a tick, never below 0, counted anew whenever a text asks.</summary>
    public static I18nPlaceholders Until(ItemManager world, Func<long> end) => new()
    {
        { "timer_seconds", world.ToI18nPlaceholder(_ => Math.Max(0, end() - world.CurrentTick) / TimeSpan.TicksPerSecond) },
    };
}
