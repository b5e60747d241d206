/*
 * Builds the tree of a main building with its own popups for Idle and construction, which can also
 * be edited and destructed.
 */
using Common.Tree;
using static Vorn.Scenic.TileObjectBehaviourTreeEventType;
using static Vorn.Scenic.ViewEventAction;

namespace Tormelin;

public sealed class ScenicMerchantMainBuildingBehaviour : TileObjectCompositeBaseView
{
    /// <summary>
    /// Removal is tried first and editing last, so the edit loop gets its turn only when the idle,
    /// construction and destruct branches have declined.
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
                IsEventOfTypeDecorator(Focused, OpenPopupAction("idle", "popup_info_main_building_merchant"))),
            ConstructLoopDecorator("popup_info_main_construction_merchant"),
            DestructingLoopDecorator(),
            DestructedLoopDecorator(),
            EditLoopDecorator(Apply, Cancel, Rotate, Destruct)));
}
