/*
 * Builds one tree for quest places, whose derived classes differ in the message key they hand to
 * the constructor.
 */
using Common.Tree;
using static Vorn.Scenic.TileObjectBehaviourTreeEventType;
using static Vorn.Scenic.ViewEventAction;

namespace Tormelin;

/// <summary>A place of a story, which tells something about itself.</summary>
/// <param name="i18nMessage">What it tells.</param>
public abstract class ScenicQuestPlaceCompositeBase(string i18nMessage) : TileObjectCompositeBaseView
{
    /// <summary>
    /// EditLoopDecorator stands before RemoveEventDecorator here, so it has precedence whenever it
    /// accepts. Each read of the property builds a new tree around the same message key.
    /// </summary>
    public override Composite<object> Composite => new Sequence(
        IconsLoopHarvestDecoratorContinue(),
        AssetDecoratorContinue(),
        SelectedEffectDecoratorContinue(),
        ConstructEffectDecoratorContinue(),
        ConstructedEffectDecoratorContinue(),
        new PrioritySelector(
            EditLoopDecorator(Apply, Cancel, Rotate),
            RemoveEventDecorator(),
            IsCurrentViewStateDecorator(
                TileObjectViewState.Idle,
                IsEventOfTypeDecorator(Focused, OpenPopupAdvancedAction("idle", "popup_info_quest_idle", "", i18nMessage))),
            ConstructLoopDecorator("popup_info_construction")));
}
