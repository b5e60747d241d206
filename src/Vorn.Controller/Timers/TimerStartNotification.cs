/*
 * Asks TimerModule to start a timer; the callback is optional.
 */
namespace Vorn.Controller;

public sealed class TimerStartNotification : CustomControllerNotification<TimerStartNotification>
{
    public required TimerDefinition TimerDefinition;

    public Action<TimerItem>? Callback;
}
