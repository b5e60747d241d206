/*
 * Builds the tree of a locked market: its sprites are switched off on the initialize event, and a
 * focus event opens an alert instead of the market.
 */
using Common.Tree;
using static Vorn.Scenic.GeneralComposites;
using static Vorn.Scenic.TileObjectBehaviourTreeEventType;

namespace Tormelin;

/// <summary>The market before it opens.</summary>
public sealed class TutorialMarketPlaceBehaviour : TileObjectCompositeBaseView
{
    public override Composite<object> Composite => new Sequence(
        AssetDecoratorContinue(),
        new PrioritySelector(
            RemoveEventDecorator(),
            IsInitializeEvent(EnableAllSpritesAction(false)),
            IsEventOfTypeDecorator(Focused, OpenLevelRequirementAction())));

    /// <summary>
    /// Nothing here tests a level; the alert opens whenever a focus event reaches this branch.
    /// </summary>
    private TreeAction OpenLevelRequirementAction() => new(_ => View.SendNotification(new ScenicOpenPromptNotification(
        new ScenicPromptGenericAlertViewComponent(
            Facade,
            "ui_prompt_marketplace_locked_title",
            "ui_prompt_marketplace_locked_info",
            "ui_button_close",
            "popup_prompt_generic_alert_default",
            "Icons/error"),
        this)));
}
