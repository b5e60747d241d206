/*
 * Requests all the offers that the tile object's definition owns and hands them to the window in
 * one list. Bookings are passed on to its dialogue.
 */
namespace Tormelin;

/// <summary>The window of something that shows all its offers: a building site, the aviary.</summary>
public sealed class ScenicPopupTileObjectGeneralViewComponent(ScenicPopupTileObjectMediator mediator, string asset, TileObjectItem item)
    : ScenicPopupTileObjectComponentBase(mediator, asset, item)
{
    public override void OnOfferExecuted(OfferItem offer, RootItem? bookedItem, object? owner)
    {
        base.OnOfferExecuted(offer, bookedItem, owner);
        // The base method has refreshed the prices by now. Before the window is ready there is no
        // dialogue to tell.
        if (IsReady)
            Window.FindProcessor<DialogueTileObjectBase>()?.OnOfferExecuted(offer, bookedItem, owner);
    }

    protected override IEnumerable<OfferDefinition> RequestOffers() => Item.Definition.GetOwningOffers();

    protected override void SetOffers(ScenicWindowElement window)
    {
        window.GetProcessor<IScenicGeneralOfferItemsProcessor>().SetGeneralOfferItems(OfferItems);
        // The custom offers are here the purchases of missing goods.
        window.GetProcessor<IScenicCustomOfferItemsProcessor>().SetCustomOfferItems(InvoiceOfferItems);
    }
}
