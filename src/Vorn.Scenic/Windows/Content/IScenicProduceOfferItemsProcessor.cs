namespace Vorn.Scenic;

/// <summary>Takes the recipes of a workshop.</summary>
public interface IScenicProduceOfferItemsProcessor
{
    void SetProduceOfferItems(IEnumerable<OfferItem> offerItems);
}
