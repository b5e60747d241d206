/*
 * Shows the repairs of a broken building, each with a button and its price, from the offers stored
 * before Collect runs.
 */
namespace Tormelin;

/// <summary>A broken building. Its custom offers are its repairs: "repair.1.charge.1.amount" and ".icon".</summary>
public sealed class DialogueTileObjectWaitForRepair : DialogueTileObjectBase, IScenicCustomOfferItemsProcessor
{
    private IEnumerable<OfferItem> repairOfferItems = [];

    public void SetCustomOfferItems(IEnumerable<OfferItem>? offerItems) => repairOfferItems = offerItems ?? [];

    public override float GetProgress() => 1;

    protected override void Collect()
    {
        // Zip ends with the shorter side, so an offer without a button gets no price either. The
        // first offer has index 0 and writes under "repair.1.".
        foreach (var (index, (offer, button)) in repairOfferItems.Zip(ResetButtons(ViewEventAction.Apply)).Index())
        {
            button.ObjectParameter = offer;
            CollectCharges($"repair.{index + 1}.", offer.Invoices);
        }
    }
}
