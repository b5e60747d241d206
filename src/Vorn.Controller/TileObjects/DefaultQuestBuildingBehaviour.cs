using static Vorn.Model.TileObjectViewState;
using Node = Common.Tree.Composite<Vorn.Controller.TileObjectBehaviourContext>;

namespace Vorn.Controller;

/// <summary>Can be moved even while it is being built, but never torn down.</summary>
public sealed class DefaultQuestBuildingBehaviour : TileObjectBehaviourBase
{
    protected override Node GetComposite() => FirstOf(
        EditRunningDecorator(), EditTriggerDecorator(), ConstructDecorator(Idle, notify: true), SetViewStateDecoratorContinue(Idle));
}
