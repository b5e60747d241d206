/*
 * Carries out everything on the playfield that is bought through an offer: objects, replacements,
 * zones and widgets. Each handler makes its checks, pays through ExecuteOffer and works on the
 * items that come back. For objects the payment is then noted, the object is placed, the change is
 * committed and the rules are attached last. That order matters, because rules run as soon as they
 * are registered and should find an object that already has its place.
 */
using System.Globalization;
using Common.Utility;

namespace Vorn.Controller;

// The place is tested before the player pays; an object that is paid for must not end up nowhere.
public sealed partial class PlayfieldModule
{
    private void ExecuteTileObjectOffer(PlayfieldTileObjectPlaceOfferNotification notification)
    {
        var (offer, playfield) = (notification.OfferItem, notification.PlayfieldItem);
        CheckPlace(offer, playfield, notification.PositionTileX, notification.PositionTileZ);

        // Empty when the offer could not be executed; then nothing is placed and no rules are
        // attached.
        var placed = ExecuteOffer(offer).Items.OfType<TileObjectItem>().ToList();
        foreach (var tileObject in placed)
        {
            NotePayment(tileObject, offer);
            PlaceTileObject(
                tileObject, playfield, notification.PositionTileX, notification.PositionTileZ, notification.Rotation);
        }

        UserProxy.Commit();
        placed.ForEach(SetTileObjectBehaviour);
    }

    private void ExecuteTileObjectReplaceOffer(PlayfieldTileObjectReplaceOfferNotification notification)
    {
        var (offer, playfield, old) =
            (notification.OfferItem, notification.PlayfieldItem, notification.ReplaceTileObjectItem);
        // One old object leaves one place free, so exactly one successor can be taken.
        if (offer.OfferCount != 1)
            throw new ArgumentException("offerItem.OfferCount has to be 1 when replacing");
        if (!old.Definition.GetOwningOffers().Contains(offer.Definition))
            throw new InvalidOperationException($"Given offer({offer.DefinitionId}) is not owned by tile object({old.DefinitionId}).");
        // The old object still stands here, so it is passed along as the one that gives way.
        CheckPlace(offer, playfield, old.PositionTileX, old.PositionTileZ, old);

        // The first item has to be a tile object. When nothing was booked the method ends here,
        // and the old object stays untouched.
        if (ExecuteOffer(offer).Items is not [TileObjectItem successor, ..])
            return;

        // Has to happen before the successor is placed: PlaceTileObject tests the ground again
        // without knowing of an object to ignore.
        RemoveTileObject(old);
        if (!notification.IsDowngrade)
        {
            // The link is kept on both sides, so that each object can find the other. A downgrade
            // gets no link and takes over no order.
            successor.UpgradeFromItems.TryAdd(old);
            old.FloatingUpgradedTo.TryAdd(successor);
            if (old is HarvestBuildingItem workshop && successor is HarvestBuildingItem next)
                HandOverOrder(workshop, next);
        }

        NotePayment(successor, offer);
        PlaceTileObject(successor, playfield, old.PositionTileX, old.PositionTileZ, old.Rotation, old);
        UserProxy.Commit();
        SetTileObjectBehaviour(successor);
    }

    /// <summary>A workshop's order is paid for, so it goes on in the successor, with the recipe that was ordered.</summary>
    private static void HandOverOrder(HarvestBuildingItem old, HarvestBuildingItem successor)
    {
        // Only crafting workshops hand over an order, and a finish time of 0 means that there is
        // none.
        if (old.Definition.Family != Family.HarvestBuildingCrafting || old.ProduceTimeFinish <= 0)
            return;

        // The first building of a chain is kept. If A took the order and became B, B holds A; when
        // B becomes C, C gets A again and not B, so the recipe remains that of A.
        successor.ProduceActiveItem = old.ProduceActiveItem ?? old;
        successor.ProduceTimeStart = old.ProduceTimeStart;
        successor.ProduceTimeFinish = old.ProduceTimeFinish;
        successor.ProduceTimeFinished = old.ProduceTimeFinished;
    }

    private void ExecutePlayfieldZoneOffer(PlayfieldZoneOfferNotification notification)
    {
        var zones = ExecuteOffer(notification.OfferItem).Items.OfType<PlayfieldZoneItem>().ToList();
        // Committed before the registration, since the zone rules may pay the unlock rewards at
        // once.
        UserProxy.Commit();
        foreach (var zone in zones)
            Execute(new BehaviourRegisterPlayfieldZoneNotification { PlayfieldZoneItem = zone, Behaviour = zoneRules });
    }

    private void BookWidget(PlayfieldTileObjectBookWidgetNotification notification)
    {
        Assertion.ArgumentNotNull(notification.OfferItem, "offerItem");
        Assertion.ArgumentNotNull(notification.Owner, "parentTileObjectItem");
        CheckFamily(notification.OfferItem, Family.OfferShop, "Widget book OfferItem has wrong family({0}).");
        // RemoveTileObject finds an object's widgets by this id and debits them together with the
        // object.
        foreach (var widget in ExecuteOffer(notification.OfferItem, notification.Owner).Items.OfType<WidgetItem>())
            widget.WidgetOwnerItemId = notification.Owner.Id;
        UserProxy.Commit();
    }

    private void RemoveWidget(PlayfieldTileObjectRemoveWidgetNotification notification)
    {
        Assertion.ArgumentNotNull(notification.OfferItem, "offerItem");
        Assertion.ArgumentNotNull(notification.Owner, "parentTileObjectItem");
        Assertion.ArgumentNotNull(notification.WidgetItem, "widgetItem");
        CheckFamily(notification.OfferItem, Family.OfferDestruct, "Widget remove OfferItem has wrong family({0}).");
        // The offer only pays for the removal; the widget itself is debited here, and stays if the
        // offer was not executed.
        if (ExecuteOffer(notification.OfferItem, notification.Owner).IsExecuted)
            Execute(new PlayerDebitSingleNotification { ItemId = notification.WidgetItem.Id });
        UserProxy.Commit();
    }

    /// <summary>Nothing is booked when the offer can't be executed now.</summary>
    private (bool IsExecuted, IReadOnlyList<RootItem> Items) ExecuteOffer(OfferItem offer, RootItem? owner = null)
    {
        (bool, IReadOnlyList<RootItem>) result = (false, []);
        // The result comes through the callback, which has to run before Execute returns. If it is
        // not called, the result stays "not executed" with an empty list.
        Execute(new OfferExecuteNotification
        {
            OfferItem = offer,
            Owner = owner,
            Callback = (isExecuted, items) => result = (isExecuted, items),
        });
        return result;
    }

    // Of several objects at once, all but the first would find their place taken.
    private static void CheckPlace(OfferItem offer, PlayfieldItem playfield, int x, int z, TileObjectItem? replaced = null)
    {
        // Two objects in one offer are refused even on free ground. An offer for something other
        // than a tile object passes without a test.
        if (offer.Definition.OfferedDefinition is TileObjectDefinition definition
            && (offer.GetTotalAmount() > 1 || !definition.CheckIsTileObjectPlaceable(playfield, x, z, replaced)))
        {
            throw new InvalidOperationException(Blocked);
        }
    }

    /// <summary>
    /// The failure text needs a {0}, which takes the family that the offer really has.
    /// </summary>
    private static void CheckFamily(OfferItem offer, Family family, string failureText)
    {
        if (offer.Definition.Family != family)
        {
            throw new ArgumentException(
                string.Format(CultureInfo.InvariantCulture, failureText, offer.Definition.Family));
        }
    }

    /// <summary>
    /// The invoices are stored with the object as parent, which is also how ForgetPayment finds
    /// them again.
    /// </summary>
    private void NotePayment(TileObjectItem tileObject, OfferItem offer) =>
        Execute(new PlayerTrustAccountStoreNotification { Invoices = offer.Invoices, ParentItem = tileObject });
}
