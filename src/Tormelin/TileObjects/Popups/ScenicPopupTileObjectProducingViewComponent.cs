namespace Tormelin;

/// <summary>The window of a building that works or simply stands there.</summary>
/// <param name="useProduceBoostFix">Boosts are those of the recipe that is being made, which may be an earlier level's.</param>
public sealed class ScenicPopupTileObjectProducingViewComponent(
    ScenicPopupTileObjectMediator mediator, string asset, TileObjectItem item, bool useProduceBoostFix)
    : ScenicPopupTileObjectComponentBase(mediator, asset, item)
{
    protected override IEnumerable<OfferDefinition> RequestOffers()
    {
        var producer = useProduceBoostFix && Item is HarvestBuildingItem building ? building.CurrentProducerDefinition : Item.Definition;
        return producer.GetOwningOffersByFamily(Family.OfferBoostProduce).Concat(Item.Definition.GetUpgradeOffers());
    }

    protected override void SetOffers(ScenicWindowElement window)
    {
        window.GetProcessor<IScenicBoostOfferItemsProcessor>().SetBoostOfferItems(GetOffers(Family.OfferBoostProduce));
        window.GetProcessor<IScenicCustomOfferItemsProcessor>().SetCustomOfferItems(GetOffers(Family.OfferConstruct));
        window.FindProcessor<IScenicInvoiceOfferItemsProcessor>()?.SetInvoiceOfferItems(InvoiceOfferItems);
    }
}
