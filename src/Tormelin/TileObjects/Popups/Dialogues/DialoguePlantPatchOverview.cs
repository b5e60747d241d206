namespace Tormelin;

/// <summary>What can be sown on a patch. Each card is a <see cref="DialogueShopOfferTileObject"/>.</summary>
public sealed class DialoguePlantPatchOverview : DialogueTileObjectOfferCards, IScenicCustomOfferItemsProcessor
{
    public void SetCustomOfferItems(IEnumerable<OfferItem>? offerItems) => OfferItems = offerItems ?? [];

    protected override bool IsListed(OfferItem offer) => offer.FulfillsStateRequirements(Facade.ItemManager);

    protected override DialogueBase Bind(SceneObject card, OfferItem offer)
    {
        var dialogue = card.Get<DialogueShopOfferTileObject>()!;
        dialogue.SetOffer(offer, null);
        return dialogue;
    }
}
