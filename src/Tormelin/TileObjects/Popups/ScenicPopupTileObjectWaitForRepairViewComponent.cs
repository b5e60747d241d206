/*
 * Asks for the repair offers of a broken building and passes them to its window.
 */
namespace Tormelin;

/// <summary>The window of a broken building.</summary>
public sealed class ScenicPopupTileObjectWaitForRepairViewComponent(
    ScenicPopupTileObjectMediator mediator, string asset, TileObjectItem item) : ScenicPopupTileObjectComponentBase(mediator, asset, item)
{
    protected override IEnumerable<OfferDefinition> RequestOffers() => Item.Definition.GetOwningOffersByFamily(Family.OfferRepair);

    /// <summary>
    /// They go in as custom offers, which DialogueTileObjectWaitForRepair ties to its buttons and
    /// prices.
    /// </summary>
    protected override void SetOffers(ScenicWindowElement window) =>
        window.GetProcessor<IScenicCustomOfferItemsProcessor>().SetCustomOfferItems(OfferItems);
}
