using static Vorn.Model.TileObjectViewState;
using Node = Common.Tree.Composite<Vorn.Controller.TileObjectBehaviourContext>;

namespace Vorn.Controller;

/// <summary>Produces without end, and never breaks.</summary>
public sealed class DefaultMonsterBehaviour : HarvestBuildingBehaviourBase
{
    protected override Node GetComposite() => FirstOf(
        ConstructAndRepairDecorator(Idle),
        DestructRunningAndProduceDecorator(),
        DestructTriggerDecorator(),
        EditRunningDecorator(),
        EditTriggerDecorator(),
        ProductionLoopNeverBrokenDecorator(1));
}
