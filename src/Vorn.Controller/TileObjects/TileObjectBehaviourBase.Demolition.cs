/*
 * Builds the two branches that demolish a tile object. A RemoveEvent makes the trigger branch set
 * DestructTimeFinish and pay the start rewards; from then on that time, being above 0, hands each
 * run to the running branch, which deals with cancelling, boosts and the end. A behaviour must
 * list the running branch before the trigger, or a second RemoveEvent would start the time anew
 * instead of cancelling.
 */
using static Vorn.Model.TileObjectViewState;
using Node = Common.Tree.Composite<Vorn.Controller.TileObjectBehaviourContext>;

namespace Vorn.Controller;

public abstract partial class TileObjectBehaviourBase
{
    /// <summary>
    /// Cancelling resets only DestructTimeFinish by itself, so the start stamp outlives it and a
    /// second attempt does not pay the start rewards again, unless the cancel action clears the
    /// stamp.
    /// </summary>
    protected Node DestructTriggerDecorator() => If(
        context => context.Event is RemoveEvent,
        AllOf(
            Do(StartDemolition),
            DoIf(context => context.TileObjectItem.DestructStartRewarded == 0, PayDemolitionStart),
            SetViewStateDecoratorContinue(Destructing)));

    /// <summary>
    /// Takes every run from the start of a demolition on. Removing the object a second time cancels it, but not once it
    /// has ended: the salvage is paid, and the views remove what is left.
    /// </summary>
    protected Node DestructRunningDecorator() => DestructRunningDecorator(_ => { });

    /// <summary>
    /// The order matters: cancelling is tried first, then an ended demolition just keeps its view
    /// state, and only then do boost and due test follow. The cancel action runs when
    /// DestructTimeFinish is already 0. StopDemolition stands last because its stamp closes the
    /// paying arm; a payment that throws leaves that arm open for the next run.
    /// </summary>
    private protected Node DestructRunningDecorator(Action<TileObjectBehaviourContext> cancel) => If(
        context => context.TileObjectItem.DestructTimeFinish > 0,
        FirstOf(
            If(
                context => context.Event is RemoveEvent && context.TileObjectItem.DestructTimeFinished == 0,
                AllOf(Do(context => context.TileObjectItem.DestructTimeFinish = 0), Do(cancel))),
            If(context => context.TileObjectItem.DestructTimeFinished != 0, SetViewStateDecoratorContinue(Destructed)),
            AllOf(
                DoIf(context => context.Event is BoostEvent, BoostDemolition),
                FirstOf(
                    If(
                        context => context.CurrentTick >= context.TileObjectItem.DestructTimeFinish,
                        AllOf(
                            SetViewStateDecoratorContinue(Destructed),
                            DoIf(context => context.TileObjectItem.DestructFinishRewarded == 0, PayDemolitionFinish),
                            Do(StopDemolition))),
                    SetViewStateDecoratorContinue(Destructing)))));

    /// <summary>
    /// Even a duration of 0 ends only in the next run, since the trigger branch has no due test.
    /// </summary>
    private static void StartDemolition(TileObjectBehaviourContext context) =>
        context.TileObjectItem.DestructTimeFinish =
            GameTime.AddSeconds(context.CurrentTick, context.TileObjectItem.Definition.DestructTimeDuration);

    /// <summary>
    /// Records the planned time, not the tick of the run: due at 300 and seen at 340, it ends at
    /// 300.
    /// </summary>
    private static void StopDemolition(TileObjectBehaviourContext context) =>
        context.TileObjectItem.DestructTimeFinished = context.TileObjectItem.DestructTimeFinish;

    private static void BoostDemolition(TileObjectBehaviourContext context)
    {
        var tileObject = context.TileObjectItem;
        // Done before the due test, so a boost can end the demolition in the same run.
        tileObject.DestructTimeFinish =
            Boost(context, tileObject.DestructTimeFinish, tileObject.Definition.DestructTimeDuration);
        tileObject.DestructBoostedCount++;
    }

    private void PayDemolitionStart(TileObjectBehaviourContext context)
    {
        Reward(context.TileObjectItem, context.TileObjectItem.Definition.DestructStartRewards);
        context.TileObjectItem.DestructStartRewarded = context.CurrentTick;
    }

    private void PayDemolitionFinish(TileObjectBehaviourContext context)
    {
        Reward(context.TileObjectItem, context.TileObjectItem.Definition.DestructFinishRewards);
        // Holds the tick of the run that paid, which may be later than DestructTimeFinished.
        context.TileObjectItem.DestructFinishRewarded = context.CurrentTick;
    }
}
