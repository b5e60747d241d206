namespace Vorn.Scenic;

/// <summary>Takes the offers that a dialogue shows.</summary>
public interface IScenicGeneralOfferItemsProcessor
{
    void SetGeneralOfferItems(IEnumerable<OfferItem>? offerItems);
}
