namespace Tormelin;

/// <summary>The window of something that is being built, torn down or repaired.</summary>
/// <param name="offerFamily">The boosts of that process.</param>
public sealed class ScenicPopupTileObjectPendingViewComponent(
    ScenicPopupTileObjectMediator mediator, string asset, TileObjectItem item, Family offerFamily)
    : ScenicPopupTileObjectComponentBase(mediator, asset, item)
{
    // A share of nothing would have no price at all.
    private const float LeastShare = 1e-7f;

    protected override IEnumerable<OfferDefinition> RequestOffers() => Item.Definition.GetOwningOffersByFamily(offerFamily);

    protected override void SetOffers(ScenicWindowElement window)
    {
        var boosts = window.GetProcessor<IScenicBoostOfferItemsProcessor>();
        boosts.SetBoostOfferItems(OfferItems);
        boosts.TriggerOfferUpdate += UpdateOffer;
    }

    protected override void Dispose(bool disposing)
    {
        WindowElement?.FindProcessor<IScenicBoostOfferItemsProcessor>()?.TriggerOfferUpdate -= UpdateOffer;
        base.Dispose(disposing);
    }

    private void UpdateOffer(OfferItem offer, float share) => ParentMediator.UpdateOffer(offer, Math.Max(share, LeastShare));
}
