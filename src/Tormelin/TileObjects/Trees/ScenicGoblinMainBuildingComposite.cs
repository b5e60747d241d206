/*
 * Builds the tree of a main building that opens a popup in Idle, has a construction loop and can
 * be edited.
 */
using Common.Tree;
using static Vorn.Scenic.TileObjectBehaviourTreeEventType;
using static Vorn.Scenic.ViewEventAction;

namespace Tormelin;

public sealed class ScenicGoblinMainBuildingComposite : TileObjectCompositeBaseView
{
    /// <summary>
    /// Editing gets Apply, Cancel and Rotate but no Destruct, and accordingly the selector holds no
    /// loops for the destructing and destructed states.
    /// </summary>
    public override Composite<object> Composite => new Sequence(
        IconsLoopHarvestDecoratorContinue(),
        AssetDecoratorContinue(),
        ConstructEffectDecoratorContinue(),
        ConstructedEffectDecoratorContinue(),
        SelectedEffectDecoratorContinue(),
        new PrioritySelector(
            RemoveEventDecorator(),
            IsCurrentViewStateDecorator(TileObjectViewState.Idle,
                IsEventOfTypeDecorator(Focused, OpenPopupAction("idle", "popup_info_main_building_goblin"))),
            ConstructLoopDecorator("popup_info_main_construction_goblin"),
            EditLoopDecorator(Apply, Cancel, Rotate)));
}
