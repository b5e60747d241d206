using static Vorn.Model.TileObjectViewState;
using Node = Common.Tree.Composite<Vorn.Controller.TileObjectBehaviourContext>;

namespace Vorn.Controller;

/// <summary>Grows wild: it can be cleared where there is land to own, and is mere scenery elsewhere.</summary>
public sealed class DefaultEnvironmentBehaviour : TileObjectBehaviourBase
{
    protected override Node GetComposite() => FirstOf(
        If(
            context => context.TileObjectItem.IsPartlyInsideAnyPlayfieldZone(),
            FirstOf(
                DestructRunningDecorator(),
                DestructTriggerDecorator(),
                EditRunningDecorator(),
                EditTriggerDecorator(),
                SetViewStateDecoratorContinue(Idle))),
        AllOf(SetViewStateDecoratorContinue(Idle), RemoveBehaviourAction()));
}
