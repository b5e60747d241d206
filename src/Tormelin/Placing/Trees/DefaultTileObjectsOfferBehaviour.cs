using Common.Tree;
using static Vorn.Scenic.GeneralComposites;
using Node = Common.Tree.Composite<object>;

namespace Tormelin;

/// <summary>Paths and decorations are placed one after another, everything else once.</summary>
public sealed class DefaultTileObjectsOfferBehaviour : TileObjectsOfferBehaviourBase
{
    public override Node Composite => new PrioritySelector(
        IsOfferEnableDecorator(new Sequence(UnloadItemRepresentationAction(), SetActiveAction(true), TileObjectEditEnableAction(this))),
        // A quest's window may end the placing while the next copy is on its way.
        IsActiveDecorator(new PrioritySelector(
            IsOfferSetItemDecorator(new Sequence(UnloadItemRepresentationAction(), UpdateOfferItemAction())),
            IsOfferDisableDecorator(
                new Sequence(TileObjectEditDisableAction(this), UnloadItemRepresentationAction(), SetActiveAction(false))),
            IsOfferUpdatedOwnerDecorator(new Sequence(UnloadItemRepresentationAction(), SetOfferItemAction(), CreateTileObjectAction())),
            IsTileObjectCreatedDecorator(LoadItemRepresentationAction()),
            IsRepresentationLoadedEventDecorator(new Sequence(
                new PrioritySelector(
                    IsTileObjectMultiPlaceTypeDecorator(new PrioritySelector(
                        IsTileObjectLimitDecorator(1, RegisterAction<TileObjectsOfferItemSinglePlaceBehaviour>()),
                        RegisterAction<TileObjectsOfferItemMultiPlaceBehaviour>())),
                    RegisterAction<TileObjectsOfferItemSinglePlaceBehaviour>()),
                StartEditOfferedItemAction(ViewEventAction.Apply, ViewEventAction.Cancel, ViewEventAction.Rotate))))));

    private TreeAction RegisterAction<T>()
        where T : TileObjectsOfferItemBehaviourBase, new() => new(context =>
    {
        var tree = new T { Mediator = Mediator, TileObjectItem = Loaded(context), OfferItem = Mediator.OfferItem! };
        View.SendNotification(
            new ScenicTileObjectRegisterBehaviourNotification { TileObjectItem = tree.TileObjectItem, Composite = tree.Composite });
    });
}
