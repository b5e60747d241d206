/*
 * Drives an order through its life by comparing the clock with its start and finish times. Each
 * run first sets the order up if needed, then takes one of three branches: expired, running or
 * waiting. Events deliver goods, collect the reward, cancel, or shorten the wait. The changes go
 * out as commands, except for the times and the delivered marks, which are written straight into
 * the order.
 */
using static Vorn.Model.DemandViewState;
using Node = Common.Tree.Composite<Vorn.Controller.DemandBehaviourContext>;

namespace Vorn.Controller;

/// <summary>
/// A customer orders, waits for the goods, thanks or leaves, and comes back after a while. One object for each order.
/// </summary>
public sealed class DemandDefaultBehaviour : BehaviourBase<DemandBehaviourContext>
{
    private const long AbsenceDuration = 4 * TimeSpan.TicksPerHour;
    private const long RunningDuration = 17 * TimeSpan.TicksPerHour;
    private const long SetupPause = 5 * TimeSpan.TicksPerSecond;

    /// <summary>
    /// The earliest tick for another attempt at setup. It belongs to one order; a shared object
    /// would let one order's pause hold up another's.
    /// </summary>
    private long nextSetup;

    protected override DemandBehaviourContext CreateContext(IBehaviourActor actor, IBehaviourTreeEvent? treeEvent) =>
        new((DemandItem)actor, treeEvent);

    /// <summary>
    /// Setup stands first so that an order set up in this run goes straight on to its branch; one
    /// that is still not set up gets no further.
    /// </summary>
    protected override Node GetComposite() => AllOf(
        DoIf(context => !context.DemandItem.IsSetup() && context.CurrentTick >= nextSetup, SetUp),
        If(
            context => context.DemandItem.IsSetup(),
            FirstOf(
                If(context => context.DemandItem.DemandTimeFinish < context.CurrentTick, ExpiredDecorator()),
                If(IsRunning, RunningDecorator()),
                AllOf(Do(context => SetViewState(context, Waiting)), DoIf(context => context.Event is BoostEvent, Boost)))));

    // Goods that were all delivered in time wait for their thanks as long as it takes.
    private Node ExpiredDecorator() => IfElse(
        context => context.DemandItem.AllOffersExecuted(),
        AllOf(
            Do(context => SetViewState(context, Complete)),
            DoIf(
                context => context.Event is ApplyEvent,
                context =>
                {
                    // Ends the order at the current tick, but nothing in this branch tests the
                    // time again, so the renewal has to be called explicitly.
                    Serve(context);
                    Renew(context);
                })),
        AllOf(Do(Expire), Do(Renew)));

    /// <summary>
    /// An event is handled before the time is tested again. Serve and Cancel move the finish to
    /// now, so the second IsRunning fails and the order is renewed in the same run. A line already
    /// delivered is filtered out and not charged again.
    /// </summary>
    private Node RunningDecorator() => AllOf(
        DoIf(context => context.Event is CancelEvent, Cancel),
        DoIf(context => context.Event is ExecuteEvent { Item: DemandOfferItem { DemandOfferExecuted: not true } }, Deliver),
        DoIf(context => context.Event is ApplyEvent && context.DemandItem.AllOffersExecuted(), Serve),
        IfElse(
            IsRunning,
            Do(context => SetViewState(context, context.DemandItem.AllOffersExecuted() ? Complete : Running)),
            Do(Renew)));

    /// <summary>
    /// The start belongs to the running time, the finish does not; that is why setting the finish
    /// to now ends it at once.
    /// </summary>
    private static bool IsRunning(DemandBehaviourContext context) =>
        context.DemandItem.DemandTimeStart <= context.CurrentTick
        && context.CurrentTick < context.DemandItem.DemandTimeFinish;

    /// <summary>A new customer has been waiting at the door already.</summary>
    private void SetUp(DemandBehaviourContext context)
    {
        // There may be nothing yet that the player could deliver.
        nextSetup = context.CurrentTick + SetupPause;
        // The pause is set before this command, so it holds even if the command throws. An order
        // that already has lines starts with the absence of four hours, one without any starts
        // with none.
        Controller.ExecuteCommand(new DemandSetupItemNotification
        {
            DemandItem = context.DemandItem,
            DemandAbsenceDuration = context.DemandItem.DemandOffers.Count > 0 ? AbsenceDuration : 0,
            DemandRunningDuration = RunningDuration,
        });
    }

    private void Renew(DemandBehaviourContext context) => Controller.ExecuteCommand(new DemandRenewNotification
    {
        DemandItem = context.DemandItem,
        DemandAbsenceDuration = AbsenceDuration,
        DemandRunningDuration = RunningDuration,
    });

    private void Deliver(DemandBehaviourContext context)
    {
        // The casts rely on the pattern in RunningDecorator, which lets only an ExecuteEvent with
        // a DemandOfferItem through.
        var line = (DemandOfferItem)((ExecuteEvent)context.Event!).Item!;
        Controller.ExecuteCommand(new OfferExecuteNotification
        {
            OfferItem = line.DemandOfferOfferItem!,
            Owner = line,
            Callback = (isExecuted, _) =>
            {
                // If the offer was not executed the line stays open, and a later event can try
                // again.
                if (isExecuted)
                    line.DemandOfferExecuted = true;
            },
        });
    }

    /// <summary>
    /// Reached only when all lines are delivered, either while the order runs or after its time is
    /// up.
    /// </summary>
    private void Serve(DemandBehaviourContext context)
    {
        Controller.ExecuteCommand(new PlayerRewardUpfrontNotification { ParentItem = context.DemandItem });
        Finish(context);
        Controller.ExecuteCommand(new DemandIncreaseExecutedNotification { DemandItem = context.DemandItem });
        SetViewState(context, Executed);
    }

    /// <summary>
    /// Gives up the prepared rewards instead of paying them, and does not raise the count of
    /// executed orders.
    /// </summary>
    private void Cancel(DemandBehaviourContext context)
    {
        Finish(context);
        Controller.ExecuteCommand(new PlayerDismissRewardsNotification { ParentItem = context.DemandItem });
        Controller.ExecuteCommand(new DemandCancelNotification { DemandItem = context.DemandItem });
        SetViewState(context, Canceled);
    }

    /// <summary>
    /// Needs no Finish, because the finish time has already passed; the tree renews the order right
    /// after.
    /// </summary>
    private void Expire(DemandBehaviourContext context)
    {
        Controller.ExecuteCommand(new PlayerDismissRewardsNotification { ParentItem = context.DemandItem });
        Controller.ExecuteCommand(new DemandExpireNotification { DemandItem = context.DemandItem });
        SetViewState(context, Expired);
    }

    private static void Finish(DemandBehaviourContext context)
    {
        context.DemandItem.DemandTimeFinish = context.CurrentTick;
        context.DemandItem.DemandTimeFinished = context.CurrentTick;
    }

    /// <summary>The customer returns sooner, but not before now.</summary>
    private static void Boost(DemandBehaviourContext context)
    {
        // With type Seconds a factor of 30 brings the start 30 seconds forward. Otherwise the
        // factor is a share of the absence: 0.25 of four hours is one hour. If only 20 minutes are
        // left, the start becomes now.
        var demand = context.DemandItem;
        var boost = (BoostEvent)context.Event!;
        double unit = boost.Type == BoostEvent.BoostType.Seconds ? TimeSpan.TicksPerSecond : demand.DemandAbsenceDuration;
        demand.DemandTimeStart =
            Math.Max(demand.DemandTimeStart - (long)(unit * boost.BoostFactor), context.CurrentTick);
        // The finish moves along with the start, so a boost shortens the wait but not the time for
        // delivery.
        demand.DemandTimeFinish = demand.DemandTimeStart + demand.DemandRunningDuration;
    }

    private void SetViewState(DemandBehaviourContext context, DemandViewState viewState)
    {
        // The tree asks for a state on every run; without this test each tick would send a command
        // even though nothing changed.
        if (context.DemandItem.ViewState != viewState)
        {
            Controller.ExecuteCommand(
                new DemandSetViewStateNotification { DemandItem = context.DemandItem, ViewState = viewState });
        }
    }
}
