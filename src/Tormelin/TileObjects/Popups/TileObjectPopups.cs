/*
 * Turns an identifier into the matching popup, which the caller still has to hook up and open.
 */
namespace Tormelin;

/// <summary>Which kind of popup belongs to the identifier that a building's tree sends.</summary>
public static class TileObjectPopups
{
    /// <summary>
    /// "producing" and "idle" share one kind, and the three pending ones differ only in the family
    /// of their boosts. An unknown identifier gives null, which the mediator logs as an error; a
    /// new kind of window therefore needs a line here.
    /// </summary>
    public static ScenicPopupTileObjectComponentBase? Create(
        string id, ScenicPopupTileObjectMediator mediator, string asset, TileObjectItem item) => id switch
        {
            "general" => new ScenicPopupTileObjectGeneralViewComponent(mediator, asset, item),
            "wait_for_repair" => new ScenicPopupTileObjectWaitForRepairViewComponent(mediator, asset, item),
            "idle_craft" => new ScenicPopupTileObjectIdleCraftingViewComponent(mediator, asset, item),
            "producing" or "idle" => new ScenicPopupTileObjectProducingViewComponent(mediator, asset, item, useProduceBoostFix: true),
            "constructing" => new ScenicPopupTileObjectPendingViewComponent(mediator, asset, item, Family.OfferBoostConstruct),
            "destructing" => new ScenicPopupTileObjectPendingViewComponent(mediator, asset, item, Family.OfferBoostDestruct),
            "repairing" => new ScenicPopupTileObjectPendingViewComponent(mediator, asset, item, Family.OfferBoostRepair),
            _ => null,
        };
}
