namespace Vorn.Scenic;

/// <summary>Takes the offers of a building's next level.</summary>
public interface IScenicUpgradeOfferItemsProcessor
{
    void SetUpgradeOfferItems(IEnumerable<OfferItem> offerItems);
}
