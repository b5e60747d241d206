/*
 * Builds a tree whose reactions depend on the view state: Idle opens a popup or marks a finished
 * construction, and construction has a loop of its own.
 */
using Common.Tree;
using static Vorn.Model.TileObjectViewState;
using static Vorn.Scenic.TileObjectBehaviourTreeEventType;

namespace Tormelin;

/// <summary>The castle.</summary>
public sealed class ScenicDefaultMainBuildingComposite : TileObjectCompositeBaseView
{
    /// <summary>
    /// The upgrade particles need a change of state into Idle with Constructing as the previous
    /// state, so coming to Idle from elsewhere doesn't play them.
    /// </summary>
    public override Composite<object> Composite => new Sequence(
        IconsLoopHarvestDecoratorContinue(),
        AssetDecoratorContinue(),
        new PrioritySelector(
            RemoveEventDecorator(),
            IsCurrentViewStateDecorator(Idle, new PrioritySelector(
                IsEventOfTypeDecorator(Focused, OpenPopupAction("idle", "popup_info_main_building")),
                IsEventOfTypeDecorator(ViewStateChanged, IsPreviousViewStateDecorator(
                    Constructing,
                    OneShotIngameIconAction("Particles/castle_upgrade01", default, IngameIconAlignment.CenteredTopFront))))),
            ConstructLoopDecorator("popup_info_main_construction")));
}
