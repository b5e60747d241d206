/*
 * Runs timers as items of the player. A start request books the timer's definition, and the booked
 * item then gets its start time through the proxy. Each frame the timers of the world are compared
 * with the current tick, and those past their end are debited and marked as finished.
 */
using Common.Logging;

namespace Vorn.Controller;

/// <summary>Starts timers and ends them when their time is up, also those that ran out while nobody played.</summary>
public sealed class TimerModule : ModuleBase
{
    private readonly TimerProxy proxy;

    public TimerModule(IMvcHandler mvc, UpdateHandler updateHandler)
        : base(mvc, PlayerProxy.ID)
    {
        proxy = AddProxy(new TimerProxy());
        RunEveryFrame(updateHandler, EndTimers);
        AddCommand<TimerStartNotification>("Start timer failed: ", StartTimer);
    }

    protected override Exception CreateFailure(string message, Exception cause) =>
        new TimerModuleException(message, cause);

    private void StartTimer(TimerStartNotification request)
    {
        var definition = request.TimerDefinition;
        Execute(new PlayerBookNotification
        {
            DefinitionId = definition.Id,
            Callback = items =>
            {
                // The booking may hand over other items as well; the first timer among them is
                // started.
                var timer = items.OfType<TimerItem>().FirstOrDefault()
                    ?? throw new ArgumentException($"{definition} is no part of the content.");
                proxy.SetStartTime(timer, definition.Duration, World.CurrentTick, request.Callback);
            },
        });
        UserProxy.Commit();
    }

    private void EndTimers(float deltaTime)
    {
        foreach (var timer in World.Timers)
        {
            // The comparison is strict: a timer that ends at tick 500 still runs at 500 and is
            // ended at 501.
            if (timer.TimerTimeStarted > 0 && timer.TimerTimeFinished < 1 && timer.TimerTimeFinish < World.CurrentTick)
                End(timer);
        }
    }

    private void End(TimerItem timer)
    {
        try
        {
            Execute(new PlayerDebitSingleNotification { ItemId = timer.Id });
        }
        catch (PlayerModuleException failure)
        {
            Log.Error("Timer", "{0} has ended but stays: {1}", timer, failure);
        }

        // Set even when the debit failed, so that EndTimers passes over the timer from the next
        // frame on.
        proxy.SetFinishedTime(timer, World.CurrentTick);
    }
}
