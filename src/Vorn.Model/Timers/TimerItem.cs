/*
 * Holds the ticks of one timer: when it started, is due and was finished. TimerProxy writes them,
 * and each setter announces its change; nothing here compares them with the clock.
 */
namespace Vorn.Model;

public sealed class TimerItem : RootItem
{
    /// <summary>
    /// The tick from which the due time is counted.
    /// </summary>
    [field: Property("P233")]
    public long TimerTimeStarted { get; set => Announce(Property.TimerTimerTimeStarted, field = value); }

    /// <summary>When it is due.</summary>
    [field: Property("P234")]
    public long TimerTimeFinish { get; set => Announce(Property.TimerTimerTimeFinish, field = value); }

    /// <summary>When it was finished; 0 while it runs.</summary>
    [field: Property("P235")]
    public long TimerTimeFinished { get; set => Announce(Property.TimerTimerTimeFinished, field = value); }

    public new TimerDefinition Definition => (TimerDefinition)base.Definition!;
}
