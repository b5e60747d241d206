/*
 * Tries construction first, with the views told of the finish rewards; once built, each run only
 * sets the Idle view state.
 */
using static Vorn.Model.TileObjectViewState;
using Node = Common.Tree.Composite<Vorn.Controller.TileObjectBehaviourContext>;

namespace Vorn.Controller;

/// <summary>Is built, and stays.</summary>
public class DefaultBuildingSiteStaticBehaviour : TileObjectBehaviourBase
{
    protected override Node GetComposite() => FirstOf(ConstructDecorator(Idle, notify: true), SetViewStateDecoratorContinue(Idle));
}
