namespace Vorn.Scenic;

/// <summary>Takes the offers that shorten a wait.</summary>
public interface IScenicBoostOfferItemsProcessor
{
    /// <summary>Asks for the offer to be priced for the share of the wait that is left.</summary>
    event Action<OfferItem, float>? TriggerOfferUpdate;

    void SetBoostOfferItems(IReadOnlyCollection<OfferItem> offerItems);
}
