/*
 * Tries its branches in order, and the first that applies takes the run. Construction comes first,
 * so an object being built can be neither torn down nor moved.
 */
using static Vorn.Model.TileObjectViewState;
using Node = Common.Tree.Composite<Vorn.Controller.TileObjectBehaviourContext>;

namespace Vorn.Controller;

/// <summary>Is built, moved and torn down, and does nothing else.</summary>
public class DefaultDecorationBehaviour : TileObjectBehaviourBase
{
    protected override Node GetComposite() => FirstOf(
        ConstructDecorator(Idle, notify: true),
        DestructRunningDecorator(),
        DestructTriggerDecorator(),
        EditRunningDecorator(),
        EditTriggerDecorator(),
        SetViewStateDecoratorContinue(Idle));
}
