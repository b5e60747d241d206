namespace Tormelin;

/// <summary>The content of a window in which the player hands over what tasks ask for.</summary>
public interface IScenicQuestTaskOffersProcessor
{
    void SetTaskOffers(IReadOnlyDictionary<TaskDefinition, OfferItem> offerItems);
}
