/*
 * Tells listeners that a timer has started; TimerProxy sends it after the times are set and the
 * callback has run.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class TimerStartedNotification : CustomViewNotification<TimerStartedNotification>
{
    public required TimerItem TimerItem;
}
