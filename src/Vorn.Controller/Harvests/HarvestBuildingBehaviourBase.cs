using static Vorn.Model.TileObjectViewState;
using Node = Common.Tree.Composite<Vorn.Controller.TileObjectBehaviourContext>;

namespace Vorn.Controller;

/// <summary>
/// What the rules of producing buildings are composed of. They produce in cycles, each harvested by the player, break
/// down now and then, and are repaired. A next step starts when the last one ended, not when somebody noticed it.
/// </summary>
public abstract partial class HarvestBuildingBehaviourBase : TileObjectBehaviourBase
{
    /// <summary>A new building counts as repaired.</summary>
    protected Node ConstructAndRepairDecorator(TileObjectViewState nextState) =>
        ConstructDecorator(nextState, true, StopRepair);

    /// <summary>A demolition ends the running cycle; when it is cancelled, production starts afresh.</summary>
    protected Node DestructRunningAndProduceDecorator() =>
        DestructRunningDecorator(context => StartCycle(context, context.CurrentTick));

    /// <summary>Produces without end, and may break down at a harvest.</summary>
    /// <param name="minimumCapacityFactor">The part of a cycle after which it can be harvested.</param>
    protected Node ProductionLoopDecorator(float minimumCapacityFactor) => ProductionLoopDecorator(
        minimumCapacityFactor, IfElse(BecomesBroken, BreakDown(), ProductionStartSequence(LastHarvest)));

    protected Node ProductionLoopNeverBrokenDecorator(float minimumCapacityFactor) =>
        ProductionLoopDecorator(minimumCapacityFactor, ProductionStartSequence(LastHarvest));

    /// <summary>Produces once; the harvest leaves what the building has grown from.</summary>
    protected Node ProductionDecayLoopDecorator(float minimumCapacityFactor) => ProductionLoopDecorator(
        minimumCapacityFactor, AllOf(SetViewStateDecoratorContinue(Destructed), DowngradeBehaviourAction()));

    /// <summary>Produces one cycle for each order of the player.</summary>
    protected Node ProductionSingleDecorator() => IfElse(
        context => context.HarvestBuildingItem.ProduceTimeFinish > 0,
        AllOf(
            DoIf(context => context.Event is BoostEvent, BoostCycle),
            FirstOf(
                If(
                    context => IsCycleFinished(context) && context.Event is ApplyEvent,
                    AllOf(Do(Harvest), Do(StopCycle), SetViewStateDecoratorContinue(Idle))),
                If(IsCycleFinished, SetViewStateDecoratorContinue(WaitForHarvestFull)),
                SetViewStateDecoratorContinue(Producing))),
        FirstOf(
            If(
                context => context.Event is PlayfieldStartProductionEvent,
                ProductionStartSequence(context => context.CurrentTick)),
            SetViewStateDecoratorContinue(Idle)));

    /// <summary>An upgrade goes on with the cycle of the building that it replaces.</summary>
    /// <param name="start">When a new cycle begins, if there is none to take over.</param>
    protected static Node ProduceResumeDecoratorContinue(Func<TileObjectBehaviourContext, long> start) => DoIf(_ => true, context =>
    {
        var building = context.HarvestBuildingItem;
        if (building.UpgradeFromItems.OfType<HarvestBuildingItem>().FirstOrDefault() is not { ProduceTimeFinish: > 0 } before)
        {
            StartCycle(context, start(context));
            return;
        }

        building.ProduceActiveItem = before.ProduceActiveItem;
        building.ProduceTimeStart = before.ProduceTimeStart;
        building.ProduceTimeFinish = before.ProduceTimeFinish;
        building.ProduceTimeFinished = before.ProduceTimeFinished;
    });

    private Node ProductionLoopDecorator(float minimumCapacityFactor, Node afterHarvest) => If(
        context => context.HarvestBuildingItem.ProduceTimeFinished == 0,
        IfElse(
            context => context.HarvestBuildingItem.ProduceTimeFinish > 0,
            AllOf(
                DoIf(context => context.Event is BoostEvent && !IsCycleFinished(context), BoostCycle),
                FirstOf(
                    If(
                        context => context.Event is ApplyEvent && IsReadyForHarvest(context, minimumCapacityFactor),
                        AllOf(Do(Harvest), afterHarvest)),
                    If(IsCycleFinished, SetViewStateDecoratorContinue(WaitForHarvestFull)),
                    If(
                        context => IsReadyForHarvest(context, minimumCapacityFactor),
                        SetViewStateDecoratorContinue(WaitForHarvestHalf)),
                    SetViewStateDecoratorContinue(Producing))),
            ProductionStartSequence(context => context.HarvestBuildingItem.ConstructTimeFinished)));

    /// <param name="start">When the cycle begins; it may be over by now.</param>
    private Node ProductionStartSequence(Func<TileObjectBehaviourContext, long> start) =>
        AllOf(Do(context => StartCycle(context, start(context))), SetViewStateDecoratorContinue(Producing));

    private static long LastHarvest(TileObjectBehaviourContext context) => context.HarvestBuildingItem.ProduceRewarded;

    private static bool IsCycleFinished(TileObjectBehaviourContext context) =>
        context.CurrentTick >= context.HarvestBuildingItem.ProduceTimeFinish;

    private static bool IsReadyForHarvest(TileObjectBehaviourContext context, float minimumCapacityFactor)
    {
        var building = context.HarvestBuildingItem;
        float duration = building.CurrentProducerDefinition.ProduceTimeDuration;
        long start = GameTime.AddSeconds(building.ProduceTimeFinish, -duration);
        return context.CurrentTick >= GameTime.AddSeconds(start, duration * minimumCapacityFactor);
    }

    private static void StartCycle(TileObjectBehaviourContext context, long start)
    {
        var building = context.HarvestBuildingItem;
        building.ProduceActiveItem = (context.Event as PlayfieldStartProductionEvent)?.Producer;
        building.ProduceTimeStart = start;
        building.ProduceTimeFinish =
            GameTime.AddSeconds(start, building.CurrentProducerDefinition.ProduceTimeDuration);
        building.ProduceTimeFinished = 0;
    }

    private static void StopCycle(TileObjectBehaviourContext context)
    {
        context.HarvestBuildingItem.ProduceTimeFinish = 0;
        context.HarvestBuildingItem.ProduceTimeFinished = 0;
    }

    private static void BoostCycle(TileObjectBehaviourContext context)
    {
        var building = context.HarvestBuildingItem;
        building.ProduceTimeFinish =
            Boost(context, building.ProduceTimeFinish, building.CurrentProducerDefinition.ProduceTimeDuration);
        building.ProduceBoostedCount++;
        building.ProduceBoosted = context.CurrentTick;
    }

    private void Harvest(TileObjectBehaviourContext context) => Controller.ExecuteCommand(
        new PlayfieldHarvestBuildingHarvestNotification { HarvestBuildingItem = context.HarvestBuildingItem });
}
