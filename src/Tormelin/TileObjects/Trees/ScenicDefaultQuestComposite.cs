/*
 * Builds a tree with two parts: one picks the icon when the view state changes, the other answers
 * events with a popup or the construction loop.
 */
using Common.Tree;
using static Vorn.Model.TileObjectViewState;
using static Vorn.Scenic.TileObjectBehaviourTreeEventType;

namespace Tormelin;

/// <summary>A ruin that quests rebuild. It tells when the next step can be had.</summary>
public sealed class ScenicDefaultQuestComposite : TileObjectCompositeBaseView
{
    /// <summary>
    /// The icon goes by priority: Constructing first, then Idle with an upgrade offer in state OK
    /// or NoChargeBalance; in all other cases it is removed. DecoratorContinue lets the sequence go
    /// on to the later steps when the event is of another type.
    /// </summary>
    public override Composite<object> Composite => new Sequence(
        new DecoratorContinue(IsEventOfTypeDecorator(ViewStateChanged, new PrioritySelector(
            IsCurrentViewStateDecorator(Constructing, SetIngameIconAction("Sprites/icon_constructing01", -1.2f)),
            HasUpgradeOfferCondition(
                [OfferState.OK, OfferState.NoChargeBalance],
                IsCurrentViewStateDecorator(Idle, SetIngameIconAction("Sprites/icon_wait_for_construct01", -1.2f))),
            RemoveIngameIconAction()))),
        AssetDecoratorContinue(),
        SelectedEffectDecoratorContinue(),
        ConstructEffectDecoratorContinue(),
        ConstructedEffectDecoratorContinue(),
        new PrioritySelector(
            RemoveEventDecorator(),
            IsCurrentViewStateDecorator(Idle, IsInsideOwningPlayfieldZonesDecorator(IsEventOfTypeDecorator(
                Focused,
                OpenPopupAdvancedAction("idle", "popup_info_quest_idle", "", "ui_popup_tileobject_quest_text_unfinished_default01")))),
            ConstructLoopDecorator("popup_info_construction")));
}
