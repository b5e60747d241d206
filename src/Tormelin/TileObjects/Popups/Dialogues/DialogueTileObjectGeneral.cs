/*
 * Hands a tile object's offers to buttons, texts and lists of prices. The offers must be set
 * before Load, whose call to Collect spreads them; each refresh does so again.
 */
namespace Tormelin;

/// <summary>What a tile object can become, and at what price.</summary>
public sealed class DialogueTileObjectGeneral : DialogueTileObjectBase, IScenicGeneralOfferItemsProcessor, IScenicCustomOfferItemsProcessor
{
    public DialogueBase[] OfferItemsContainers = [];

    private IEnumerable<OfferItem> offerItems = [];
    private IEnumerable<OfferItem>? invoiceOfferItems;

    public void SetGeneralOfferItems(IEnumerable<OfferItem>? offerItems) => this.offerItems = offerItems ?? [];

    public void SetCustomOfferItems(IEnumerable<OfferItem>? offerItems) => invoiceOfferItems = offerItems;

    public override void Unload()
    {
        offerItems = [];
        base.Unload();
    }

    protected override void Collect()
    {
        // Only construction offers count as upgrades here, while the bridges and lists below draw
        // on all offers.
        CollectUpgrades(offerItems.Where(offer => offer.Definition.Family == Family.OfferConstruct), ResetButtons(ViewEventAction.Apply));
        foreach (var bridge in Object.GetAllBelow<ButtonCustomEventOfferBridge>(inactive: true))
        {
            // An empty filter accepts any family, so the first offer is taken. Without a match the
            // button's parameter becomes null, which clears an older offer.
            bridge.GetChild()?.ObjectParameter = offerItems.FirstOrDefault(offer =>
                bridge.OfferFamiliesFilter.Length == 0 || bridge.OfferFamiliesFilter.Contains(offer.Definition.Family));
        }

        SetupContainers(OfferItemsContainers, offerItems, invoiceOfferItems);
    }

    /// <summary>
    /// Queued even if Collect has hidden them for want of offers.
    /// </summary>
    protected override void CreateContent() => PendingLoadContent.AddRange(OfferItemsContainers);
}
