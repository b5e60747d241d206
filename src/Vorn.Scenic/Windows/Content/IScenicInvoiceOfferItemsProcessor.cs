namespace Vorn.Scenic;

/// <summary>Takes offers that sell what the player lacks, where the custom offers are something else.</summary>
public interface IScenicInvoiceOfferItemsProcessor
{
    void SetInvoiceOfferItems(IEnumerable<OfferItem> offerItems);
}
