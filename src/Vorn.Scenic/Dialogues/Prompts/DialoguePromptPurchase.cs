namespace Vorn.Scenic;

/// <summary>Shows what an offer costs, before the player pays.</summary>
public class DialoguePromptPurchase : DialoguePromptBase, IScenicPromptOfferProcessor
{
    public OfferItem? OfferItem { get; private set; }

    public RootItem? OfferOwner { get; private set; }

    public void SetOffer(OfferItem offerItem, RootItem? owner) => (OfferItem, OfferOwner) = (offerItem, owner);

    public override void Unload()
    {
        (OfferItem, OfferOwner) = (null, null);
        base.Unload();
    }

    protected override void Prepare() =>
        AddRows(ItemsGrid, ItemBlueprint, OfferItem?.Invoices.Select(invoice => (invoice.TotalFeeAmount, invoice.FeeDefinition)) ?? []);
}
