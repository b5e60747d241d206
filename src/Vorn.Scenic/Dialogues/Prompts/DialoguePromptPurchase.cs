namespace Vorn.Scenic;

/// <summary>Shows what an offer costs, before the player pays. Values: "name" of what it gives, "is_free".</summary>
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

    protected override void Prepare()
    {
        if (OfferItem?.Definition.OfferedDefinition is { } offered)
            I18nPlaceholders["name"] = Facade.I18nManager.GetText(offered.LocalizationTag);
        I18nPlaceholders["is_free"] = OfferItem?.Invoices.Any() == false ? true : null;
        AddRows(ItemsGrid, ItemBlueprint, OfferItem?.Invoices.Select(invoice => (invoice.TotalFeeAmount, invoice.FeeDefinition)) ?? []);
    }
}
