/*
 * Has a single step, which sets the Idle view state; construction, demolition and editing have no
 * branch here.
 */
using static Vorn.Model.TileObjectViewState;
using Node = Common.Tree.Composite<Vorn.Controller.TileObjectBehaviourContext>;

namespace Vorn.Controller;

/// <summary>Stands there from the beginning.</summary>
public sealed class DefaultDungeonBuildingBehaviour : TileObjectBehaviourBase
{
    protected override Node GetComposite() => SetViewStateDecoratorContinue(Idle);
}
