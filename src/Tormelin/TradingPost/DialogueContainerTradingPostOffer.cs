/*
 * Shows the rewards and the price of one offer. SetDemandOfferItem stores the offer, and
 * SetupMarketOffer turns it into reward cells and an invoice, once the content has loaded and
 * again at each Refresh. A caller therefore sets the item first and refreshes afterwards.
 */
namespace Tormelin;

/// <summary>The chosen line of the order: what it takes and what it brings.</summary>
public sealed class DialogueContainerTradingPostOffer : DialogueBase
{
    /// <summary>The cell of one reward. It stands in a grid that sorts by name.</summary>
    public DialogueContainerReward RewardItemBlueprint = null!;

    public DialogueChargeInvoiceContainer ChargeInvoiceContainer = null!;

    private RewardCells? rewardCells;
    /// <summary>
    /// Null stands for no choice: the panel then shows no rewards, and the invoice container gets
    /// null.
    /// </summary>
    private OfferItem? offerItem;

    public void SetDemandOfferItem(DemandOfferItem item)
    {
        offerItem = item.DemandOfferOfferItem;
        SetButtonParameters(offerItem);
    }

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        // Made once and kept over Unload, so later loads use the existing cells again.
        rewardCells ??= new(RewardItemBlueprint);
        HandlePreloadComplete();
        LoadContent();
    }

    public override void Unload()
    {
        offerItem = null;
        base.Unload();
    }

    public override void Refresh()
    {
        SetupMarketOffer();
        foreach (var label in Object.GetAllBelow<WidgetLabel>(inactive: true))
            label.UpdateLabelContent();
        base.Refresh();
    }

    public void SetupMarketOffer()
    {
        // Refresh may come before the first Load, when there are no cells to fill.
        if (rewardCells == null)
            return;

        rewardCells.Show(Facade, offerItem == null ? [] : GetRewards(offerItem));
        ChargeInvoiceContainer.SetChargeInvoice(offerItem?.Invoices.FirstOrDefault(invoice => invoice.IsPublic));
        ChargeInvoiceContainer.SetCustomOfferItems(offerItem == null ? null : [offerItem]);
        ChargeInvoiceContainer.Load(Facade);
    }

    protected override void OnContentLoaded()
    {
        SetupMarketOffer();
        HandleLoadComplete();
        base.OnContentLoaded();
    }

    private List<(string, Action<DialogueContainerReward>)> GetRewards(OfferItem offer)
    {
        List<(string, Action<DialogueContainerReward>)> rewards = [];
        // The offered item is named 0 and so sorts before the rewards, whose SortIndex is padded
        // to seven digits: 12 becomes 0000012, which puts 2 before 12 by name as well.
        if (offer.Definition.OfferedDefinition is { } offered)
            rewards.Add(("0", cell => cell.SetReward(offered, offer.GetTotalAmount())));
        foreach (var reward in offer.Definition.OfferExecutedRewards.GetPublic(Facade.ItemManager))
            rewards.Add(($"{reward.SortIndex:0000000}", cell => cell.SetReward(reward, offer.OfferCount, offer.OfferShare)));
        return rewards;
    }
}
