using static Vorn.Model.TileObjectViewState;
using Node = Common.Tree.Composite<Vorn.Controller.TileObjectBehaviourContext>;

namespace Vorn.Controller;

/// <summary>Grows, is harvested early or late, and leaves its patch.</summary>
public sealed class DefaultProductionDecayBehaviour : HarvestBuildingBehaviourBase
{
    protected override Node GetComposite() => FirstOf(
        ConstructAndRepairDecorator(Idle),
        DestructRunningAndProduceDecorator(),
        DestructTriggerDecorator(),
        EditRunningDecorator(),
        EditTriggerDecorator(),
        ProductionDecayLoopDecorator(0.7f));
}
