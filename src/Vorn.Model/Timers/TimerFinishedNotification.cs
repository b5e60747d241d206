/*
 * Tells listeners that a timer has finished; TimerProxy sends it once TimerTimeFinished is set.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class TimerFinishedNotification : CustomViewNotification<TimerFinishedNotification>
{
    public required TimerItem TimerItem;
}
