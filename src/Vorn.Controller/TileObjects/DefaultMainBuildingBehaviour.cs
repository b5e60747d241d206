/*
 * Tries construction first, without telling the views of the finish rewards; once built, each run
 * only sets the Idle view state.
 */
using static Vorn.Model.TileObjectViewState;
using Node = Common.Tree.Composite<Vorn.Controller.TileObjectBehaviourContext>;

namespace Vorn.Controller;

/// <summary>Is built without a word, and stays.</summary>
public sealed class DefaultMainBuildingBehaviour : TileObjectBehaviourBase
{
    protected override Node GetComposite() => FirstOf(ConstructDecorator(Idle, notify: false), SetViewStateDecoratorContinue(Idle));
}
