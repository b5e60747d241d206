using static Vorn.Model.TileObjectViewState;
using Node = Common.Tree.Composite<Vorn.Controller.TileObjectBehaviourContext>;

namespace Vorn.Controller;

/// <summary>Produces without end, and breaks down now and then.</summary>
public class DefaultProductionBehaviour : HarvestBuildingBehaviourBase
{
    /// <summary>The part of a cycle after which it can be harvested.</summary>
    protected virtual float MinimumCapacityFactor => 1;

    protected override Node GetComposite() => FirstOf(
        ConstructAndRepairDecorator(Idle),
        DestructRunningAndProduceDecorator(),
        DestructTriggerDecorator(),
        EditRunningDecorator(),
        EditTriggerDecorator(),
        RepairDecorator(),
        ProductionLoopDecorator(MinimumCapacityFactor));
}
