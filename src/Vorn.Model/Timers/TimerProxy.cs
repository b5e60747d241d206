/*
 * Starts and finishes timers by writing ticks to a TimerItem and then sending a notification, so
 * listeners find the times already set. The caller supplies the tick; no clock is read here.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class TimerProxy : CustomProxy<TimerProxy>
{
    /// <summary>The callback runs when the times are set and before the start is announced.</summary>
    /// <param name="duration">In seconds.</param>
    public void SetStartTime(TimerItem timerItem, float duration, long startTime, Action<TimerItem>? callback = null)
    {
        ArgumentNullException.ThrowIfNull(timerItem);
        timerItem.TimerTimeStarted = startTime;
        // The duration is in seconds and the result in ticks: 1.5 seconds puts the due time
        // 15,000,000 ticks after the start.
        timerItem.TimerTimeFinish = GameTime.AddSeconds(startTime, duration);
        callback?.Invoke(timerItem);
        SendNotification(new TimerStartedNotification { TimerItem = timerItem });
    }

    public void SetFinishedTime(TimerItem timerItem, long currentTick)
    {
        ArgumentNullException.ThrowIfNull(timerItem);
        timerItem.TimerTimeFinished = currentTick;
        SendNotification(new TimerFinishedNotification { TimerItem = timerItem });
    }
}
