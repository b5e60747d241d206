/*
 * Takes a producing building through breakdown and repair. RepairTimeFinished is 0 while it is
 * broken; RepairTimeFinish is then 0 while it waits and above 0 once a repair has its end.
 * BecomesBroken is asked after a harvest, Break resets these fields, and on later runs
 * RepairDecorator leads from waiting through StartRepair or RepairAtOnce to StopRepair. Production
 * then starts again from the tick at which the repair ended.
 */
using Common.Utility;
using static Vorn.Model.TileObjectViewState;
using Node = Common.Tree.Composite<Vorn.Controller.TileObjectBehaviourContext>;

namespace Vorn.Controller;

public abstract partial class HarvestBuildingBehaviourBase
{
    /// <summary>Takes every run while the building is broken.</summary>
    protected Node RepairDecorator() => If(
        context => context.HarvestBuildingItem.RepairTimeFinished == 0,
        IfElse(
            context => context.HarvestBuildingItem.RepairTimeFinish > 0,
            AllOf(
                DoIf(context => context.Event is BoostEvent, BoostRepair),
                FirstOf(
                    If(
                        context => context.CurrentTick >= context.HarvestBuildingItem.RepairTimeFinish,
                        AllOf(
                            Do(StopRepair),
                            ProductionStartSequence(context => context.HarvestBuildingItem.RepairTimeFinished))),
                    SetViewStateDecoratorContinue(Repairing))),
            FirstOf(
                If(
                    context => context.Event is ApplyEvent,
                    IfElse(
                        CanRepairAtOnce,
                        RepairAtOnce(),
                        AllOf(Do(StartRepair), PayRepairStart(), SetViewStateDecoratorContinue(Repairing)))),
                SetViewStateDecoratorContinue(WaitForRepair))));

    // First of all the building is broken: if something fails behind it, the harvest can't be taken a second time.
    private Node BreakDown() => AllOf(
        Do(Break),
        IfElse(CanRepairAtOnce, RepairAtOnce(), SetViewStateDecoratorContinue(WaitForRepair)));

    // The next run finds the repair finished.
    private Node RepairAtOnce() => AllOf(
        BookOfferAction(KnownIds.AutomaticRepair),
        Do(context => context.HarvestBuildingItem.RepairTimeFinish = context.CurrentTick),
        PayRepairStart(),
        SetViewStateDecoratorContinue(Idle));

    /// <summary>
    /// Pays the start rewards once per breakdown, whether the repair takes time or is done at once:
    /// RepairStartRewarded keeps the tick of the payment until Break sets it back to 0.
    /// </summary>
    private Node PayRepairStart() => DoIf(
        context => context.HarvestBuildingItem.RepairStartRewarded == 0,
        context =>
        {
            Reward(context.TileObjectItem, context.HarvestBuildingItem.Definition.RepairStartRewards);
            context.HarvestBuildingItem.RepairStartRewarded = context.CurrentTick;
        });

    /// <summary>
    /// Asked at the breakdown and again at an ApplyEvent while the building waits; a timed repair
    /// that is already running is not turned into an immediate one.
    /// </summary>
    private bool CanRepairAtOnce(TileObjectBehaviourContext context) =>
        IsOfferState(context.TileObjectItem, KnownIds.AutomaticRepair, OfferState.OK);

    /// <summary>
    /// Asked after each harvest: never at the first seven since the last breakdown, always at the twenty-fourth, and in
    /// between with a growing chance. Buildings with short cycles never break.
    /// </summary>
    private static bool BecomesBroken(TileObjectBehaviourContext context)
    {
        const float shortestCycle = 900;
        const int safeHarvests = 7;
        const int mostHarvests = 23;
        const double chanceToSurvive = 0.43;

        var building = context.HarvestBuildingItem;
        uint harvests = building.ProduceRewardedSinceRepairCount;
        // Durations are in seconds, so a cycle must last at least 15 minutes for the building to
        // break. A negative repair time rules breakdowns out; 0 allows them.
        if (building.Definition.ProduceTimeDuration < shortestCycle
            || building.Definition.RepairTimeDuration < 0
            || harvests <= safeHarvests)
        {
            return false;
        }

        // The first draw lies between 7 and 7 + 0.43 * 16 = 13.88, the second between the first
        // and 23. With 12 harvests and a first draw of 10, the building breaks if the second falls
        // below 12; a first draw of 13 spares it. At 24 harvests no draw is high enough to spare
        // it.
        double earliest = RandomHelper.GetRandomDouble(
            safeHarvests, safeHarvests + (chanceToSurvive * (mostHarvests - safeHarvests)));
        return RandomHelper.GetRandomDouble(earliest, mostHarvests) < harvests;
    }

    private void Break(TileObjectBehaviourContext context)
    {
        var building = context.HarvestBuildingItem;
        building.RepairStartRewarded = 0;
        building.RepairTimeFinish = 0;
        building.RepairTimeFinished = 0;
        building.ProduceRewardedSinceRepairCount = 0;
        Controller.ExecuteCommand(new PlayerBookNotification { DefinitionId = KnownIds.Breakdowns });
    }

    private static void StartRepair(TileObjectBehaviourContext context) =>
        context.HarvestBuildingItem.RepairTimeFinish = GameTime.AddSeconds(
            context.CurrentTick, context.HarvestBuildingItem.Definition.RepairTimeDuration);

    /// <summary>
    /// RepairDecorator boosts before it compares the finish with the current tick, so a boost that
    /// brings the finish down to that tick ends the repair in the same run.
    /// </summary>
    private static void BoostRepair(TileObjectBehaviourContext context)
    {
        var building = context.HarvestBuildingItem;
        building.RepairTimeFinish =
            Boost(context, building.RepairTimeFinish, building.Definition.RepairTimeDuration);
        building.RepairBoostedCount++;
    }

    private static void StopRepair(TileObjectBehaviourContext context)
    {
        var building = context.HarvestBuildingItem;
        // Takes the planned end, not the current tick: a repair due at tick 1000 but first noticed
        // at 1500 lets the next cycle start at 1000.
        building.RepairTimeFinished = building.RepairTimeFinish;
        if (building.RepairTimeFinish > 0)
            building.RepairTimeFinishedCount++;
    }
}
