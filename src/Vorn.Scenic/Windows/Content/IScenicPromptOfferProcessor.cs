namespace Vorn.Scenic;

/// <summary>Takes the offer that a prompt asks about.</summary>
public interface IScenicPromptOfferProcessor
{
    /// <param name="owner">The thing that has the offer, if any.</param>
    void SetOffer(OfferItem offerItem, RootItem? owner);
}
