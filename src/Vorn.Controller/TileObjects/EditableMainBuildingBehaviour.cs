using static Vorn.Model.TileObjectViewState;
using Node = Common.Tree.Composite<Vorn.Controller.TileObjectBehaviourContext>;

namespace Vorn.Controller;

/// <summary>A main building that can be moved, even while it is being built.</summary>
public sealed class EditableMainBuildingBehaviour : TileObjectBehaviourBase
{
    protected override Node GetComposite() => FirstOf(
        EditRunningDecorator(), EditTriggerDecorator(), ConstructDecorator(Idle, notify: false), SetViewStateDecoratorContinue(Idle));
}
