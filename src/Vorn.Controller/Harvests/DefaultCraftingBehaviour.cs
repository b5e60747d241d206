using static Vorn.Model.TileObjectViewState;
using Node = Common.Tree.Composite<Vorn.Controller.TileObjectBehaviourContext>;

namespace Vorn.Controller;

/// <summary>Produces to order, and never breaks.</summary>
public sealed class DefaultCraftingBehaviour : HarvestBuildingBehaviourBase
{
    protected override Node GetComposite() => FirstOf(
        ConstructDecorator(Idle, notify: true),
        DestructRunningDecorator(),
        DestructTriggerDecorator(),
        EditRunningDecorator(),
        EditTriggerDecorator(),
        ProductionSingleDecorator());
}
