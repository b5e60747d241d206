using Common.Tree;
using static Vorn.Scenic.GeneralComposites;
using Node = Common.Tree.Composite<object>;

namespace Tormelin;

/// <summary>The nodes of the tree that leads from an offer to its figure on the land.</summary>
public abstract class TileObjectsOfferBehaviourBase : IViewBehaviour
{
    public ScenicTileObjectOfferMediator Mediator { get; set; } = null!;

    public IView View => Mediator.View;

    public abstract Node Composite { get; }

    public static Node EndOfferAction(IViewBehaviour behaviour) =>
        new TreeAction(_ => behaviour.View.SendNotification(new ScenicTileObjectPlaceOfferDisableNotification()));

    protected static Node IsOfferEnableDecorator(Node child) => Notifies<ScenicTileObjectPlaceOfferEnableNotification>(child);

    protected static Node IsOfferSetItemDecorator(Node child) => Notifies<ScenicTileObjectPlaceOfferSetItemNotification>(child);

    protected static Node IsOfferDisableDecorator(Node child) => Notifies<ScenicTileObjectPlaceOfferDisableNotification>(child);

    protected static Node IsTileObjectCreatedDecorator(Node child) => Notifies<PlayfieldTileObjectCreatedNotification>(child);

    protected static Node IsTileObjectMultiPlaceTypeDecorator(Node child) => new Decorator(
        context => Loaded(context).Definition.Family
            is Family.IdleBuildingDecorations or Family.IdleBuildingEnvironmentDefault or Family.StreetBasic,
        child);

    protected static Node IsTileObjectLimitDecorator(int limit, Node child) =>
        new Decorator(context => Loaded(context).Definition.Limit == limit, child);

    protected static TileObjectItem Loaded(object context) => (TileObjectItem)((RepresentationLoadedEvent)context).Item;

    protected Node IsActiveDecorator(Node child) => new Decorator(_ => Mediator.IsActive, child);

    protected Node IsOfferUpdatedOwnerDecorator(Node child) =>
        Notifies<OfferUpdatedNotification>(updated => updated.Owner == Mediator, child);

    protected Node SetActiveAction(bool active) => new TreeAction(_ => Mediator.SetActive(active));

    protected Node UnloadItemRepresentationAction() => new TreeAction(_ => Mediator.UnloadRepresentation());

    protected Node UpdateOfferItemAction() => Handles<ScenicTileObjectPlaceOfferSetItemNotification>(wanted =>
        Mediator.Controller.ExecuteCommand(new OfferUpdateSingleNotification { OfferItem = wanted.OfferItem, Owner = Mediator }));

    protected Node SetOfferItemAction() => Handles<OfferUpdatedNotification>(updated => Mediator.OfferItem = updated.OfferItem);

    protected Node CreateTileObjectAction() => Handles<OfferUpdatedNotification>(updated =>
        Mediator.Controller.ExecuteCommand(new PlayfieldTileObjectCreateNotification
        {
            Definition = (TileObjectDefinition)updated.OfferItem.Definition.OfferedDefinition!,
            Owner = Mediator,
        }));

    protected Node LoadItemRepresentationAction() =>
        Handles<PlayfieldTileObjectCreatedNotification>(created => Mediator.LoadRepresentation(created.TileObjectItem));

    protected Node StartEditOfferedItemAction(params ViewEventAction[] options) => new TreeAction(context =>
    {
        Mediator.GlideTo(Loaded(context), 0.3f);
        View.SendNotification(new ScenicTileObjectEditSetItemNotification
        {
            Item = Loaded(context),
            Options = options,
            Repeated = Mediator.IsRepeating ? Mediator.OfferItem : null,
        });
    });
}
