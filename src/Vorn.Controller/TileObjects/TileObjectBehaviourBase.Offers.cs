/*
 * Turns an offer id into an offer item and acts on it, for use in the rule trees of tile objects.
 * CreateOffer is the common way: IsOfferState compares the state of what it gives, and the two
 * actions pass the item on in a command. Where no offer comes back, the check answers false and
 * the actions do nothing.
 */
using Node = Common.Tree.Composite<Vorn.Controller.TileObjectBehaviourContext>;

namespace Vorn.Controller;

public abstract partial class TileObjectBehaviourBase
{
    /// <summary>An offer that the content lacks has no state.</summary>
    private protected bool IsOfferState(TileObjectItem tileObject, uint offerId, OfferState offerState) =>
        CreateOffer(tileObject, offerId)?.State == offerState;

    private protected Node BookOfferAction(uint offerId) => Do(context =>
    {
        if (CreateOffer(context.TileObjectItem, offerId) is { } offer)
            Controller.ExecuteCommand(new OfferExecuteNotification { OfferItem = offer, Owner = context.TileObjectItem });
    });

    /// <summary>Puts what the object's own construction offer gives in its place, as a plant leaves its patch.</summary>
    private protected Node DowngradeBehaviourAction() => Do(context =>
    {
        var tileObject = context.TileObjectItem;
        // The first construction offer the object owns counts. The checks run in order, so an
        // offer is created only after a playfield that holds the object was found.
        if (tileObject.UpgradeFromItems.Count == 0
            || tileObject.Definition.GetOwningOffersByFamily(Family.OfferConstruct) is not [var definition, ..]
            || tileObject.Manager!.Playfields.FirstOrDefault(item => item.HasInStock(tileObject)) is not { } playfield
            || CreateOffer(tileObject, definition.Id, -1) is not { } offer)
        {
            return;
        }

        Controller.ExecuteCommand(new PlayfieldTileObjectReplaceOfferNotification
        {
            OfferItem = offer,
            PlayfieldItem = playfield,
            ReplaceTileObjectItem = tileObject,
            IsDowngrade = true,
        });
    });

    private OfferItem? CreateOffer(TileObjectItem tileObject, uint offerId, short limitOffset = 0)
    {
        if (tileObject.Manager!.Definitions.Offers[offerId] is not { } definition)
            return null;

        OfferItem? offer = null;
        // The callback has to run before ExecuteCommand returns, or the local is still null when
        // it is returned.
        Controller.ExecuteCommand(new OfferCreateSingleNotification
        {
            Definition = definition,
            LimitOffset = limitOffset,
            Callback = created => offer = created,
        });
        return offer;
    }
}
