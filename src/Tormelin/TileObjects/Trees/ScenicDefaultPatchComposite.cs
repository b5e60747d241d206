/*
 * Builds the tree of an object that is constructed, can be edited, and opens a popup when it gets
 * the focus in Idle.
 */
using Common.Tree;
using static Vorn.Scenic.TileObjectBehaviourTreeEventType;
using static Vorn.Scenic.ViewEventAction;

namespace Tormelin;

/// <summary>A garden bed in which nothing grows yet.</summary>
public sealed class ScenicDefaultPatchComposite : TileObjectCompositeBaseView
{
    /// <summary>
    /// Branches are tried from top to bottom, so removal comes before the state loops. Editing
    /// offers Destruct here, and the two loops above it take care of the destructing and destructed
    /// states.
    /// </summary>
    public override Composite<object> Composite => new Sequence(
        IconsLoopPatchDecoratorContinue(),
        AssetDecoratorContinue(),
        ConstructEffectDecoratorContinue(),
        ConstructedEffectDecoratorContinue(),
        new PrioritySelector(
            RemoveEventDecorator(),
            IsCurrentViewStateDecorator(TileObjectViewState.Idle,
                IsEventOfTypeDecorator(Focused, OpenPopupAction("idle", "popup_info_plant_patch_overview"))),
            ConstructLoopDecorator("popup_info_main_construction_goblin"),
            DestructingLoopDecorator(),
            DestructedLoopDecorator(),
            EditLoopDecorator(Apply, Destruct, Cancel, Rotate)));
}
