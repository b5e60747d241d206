using Common.Tree;
using static Vorn.Scenic.GeneralComposites;
using Node = Common.Tree.Composite<object>;

namespace Tormelin;

/// <summary>The tree of one offered thing: it is paid for when it is put down, or the player is told what is lacking.</summary>
public abstract class TileObjectsOfferItemBehaviourBase : IViewBehaviour
{
    public ScenicTileObjectOfferMediator Mediator { get; init; } = null!;

    public TileObjectItem TileObjectItem { get; init; } = null!;

    public OfferItem OfferItem { get; init; } = null!;

    public IView View => Mediator.View;

    public Node Composite => new PrioritySelector(
        IsTileObjectPlaceEvent(new PrioritySelector(
            IsOfferItemStateDecorator(OfferState.OK, new Sequence(PlaceOfferAction(), EndEditItemAction(), AfterPlacingAction())),
            IsOfferItemStateDecorator(OfferState.LimitExceeded,
                OpenDeficienciesPromptAction("popup_prompt_limit_exceeded", "Icons/limit_exceeded")),
            IsOfferItemStateDecorator(OfferState.NoChargeBalance, new PrioritySelector(
                OfferContainsDeficienciesDecorator(["workforce"],
                    OpenDeficienciesPromptAction("popup_prompt_deficiency_workforce", "Icons/deficiency_workforce")),
                OpenDeficienciesPromptAction("popup_prompt_deficiency", "Icons/deficiency_default"))),
            new Sequence(OpenGonePromptAction(), CancelAction()))),
        IsCancelEvent(CancelAction()),
        Notifies<ScenicDefaultCustomEventNotification>(
            custom => OfferItem.Equals(custom.Owner), IsCustomEventNameDecorator(ViewEventAction.Cancel, CancelAction())));

    protected abstract Node AfterPlacingAction();

    private Sequence CancelAction() => new(EndEditItemAction(), TileObjectsOfferBehaviourBase.EndOfferAction(this));

    private Decorator IsOfferItemStateDecorator(OfferState state, Node child) => new(
        _ =>
        {
            Mediator.Controller.ExecuteCommand(new OfferUpdateSingleNotification { OfferItem = OfferItem });
            return OfferItem.State == state;
        },
        child);

    private Decorator OfferContainsDeficienciesDecorator(string[] currencyAssets, Node child) =>
        new(_ => LacksAny(OfferItem, currencyAssets), child);

    private TreeAction OpenDeficienciesPromptAction(string asset, string icon) => new(_ => View.SendNotification(
        new ScenicOpenPromptNotification(
            new ScenicPromptChargeDeficienciesViewComponent(Mediator.Facade, asset, icon, OfferItem), OfferItem)));

    /// <summary>Festive days may end while one of their things is lifted.</summary>
    private TreeAction OpenGonePromptAction() => new(_ => View.SendNotification(new ScenicOpenPromptNotification(
        new ScenicPromptGenericAlertViewComponent(
            Mediator.Facade, "move_gone_title", "move_gone", "ui_button_apply", "popup_prompt_generic_alert_default", "Icons/error"),
        OfferItem)));

    private TreeAction PlaceOfferAction() => new(context =>
    {
        var place = (TileObjectPlaceEvent)context;
        Mediator.Controller.ExecuteCommand(new PlayfieldTileObjectPlaceOfferNotification
        {
            OfferItem = OfferItem,
            PlayfieldItem = place.PlayfieldItem,
            PositionTileX = place.PositionTileX,
            PositionTileZ = place.PositionTileZ,
            Rotation = place.Rotation,
        });
    });

    private TreeAction EndEditItemAction() =>
        new(_ => View.SendNotification(new ScenicTileObjectEditItemFinishedNotification { Item = TileObjectItem }));
}
