namespace Tormelin;

/// <summary>The value "timer_seconds" of a window: whole seconds, never below 0, counted anew whenever somebody asks.</summary>
/// <param name="ticksLeft">Gets the present tick.</param>
internal sealed class Countdown(ItemManager world, Func<long, long> ticksLeft)
{
    private const string Placeholder = "timer_seconds";

    public long Seconds => GameTime.GetWholeSeconds(ticksLeft(world.CurrentTick));

    public static I18nPlaceholders Of(ItemManager world, Func<long, long> ticksLeft) =>
        new() { { Placeholder, new Countdown(world, ticksLeft).ToI18nPlaceholder(countdown => ((Countdown)countdown!).Seconds) } };

    public static Countdown? In(I18nPlaceholders values) => (values[Placeholder] as I18nPlaceholderObject)?.Content as Countdown;
}
