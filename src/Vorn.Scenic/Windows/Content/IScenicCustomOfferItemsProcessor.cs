namespace Vorn.Scenic;

/// <summary>Takes offers that sell what the player lacks.</summary>
public interface IScenicCustomOfferItemsProcessor
{
    void SetCustomOfferItems(IEnumerable<OfferItem>? offerItems);
}
