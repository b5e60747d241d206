namespace Vorn.Scenic;

/// <summary>A citizen's wish: "description", what it takes, and what the player gets for it.</summary>
public sealed class DialoguePromptCitizenTask : DialoguePromptBase, IScenicPromptOfferProcessor
{
    /// <summary>Holds the list and its heading.</summary>
    public UIRepositionGrid? ChargeItemsRootGrid, RewardItemsRootGrid;

    public UIRepositionGrid? RewardItemsGrid;

    /// <summary>A <see cref="DialoguePromptAmountContainer"/>.</summary>
    public SceneObject? RewardItemBlueprint;

    private OfferItem? offerItem;

    public void SetOffer(OfferItem offerItem, RootItem? owner) => this.offerItem = offerItem;

    public override void Unload()
    {
        offerItem = null;
        base.Unload();
        RewardItemsGrid?.DestroyChildren();
    }

    protected override void Prepare()
    {
        ScenicUIHelper.HideBlueprints(RewardItemBlueprint);
        if (offerItem is not { Definition: var definition } offer)
            return;

        I18nPlaceholders["description"] = $"{definition.LocalizationTag}_description".ToI18nPlaceholder();
        AddRows(ItemsGrid, ItemBlueprint,
            offer.Invoices.Where(invoice => invoice.IsPublic).Select(invoice => (invoice.TotalFeeAmount, invoice.FeeDefinition)));
        var rewards = definition.OfferExecutedRewards.GetPublic(Facade.ItemManager).Where(reward => reward.GainDefinition != null).ToList();
        AddRows(RewardItemsGrid, RewardItemBlueprint, rewards.Select(reward => (reward.GainAmount, reward.GainDefinition!)));
        if (RewardItemsRootGrid != null)
            ScenicUIHelper.SetActive(RewardItemsRootGrid.Object, rewards.Count > 0);
    }

    protected override void OnContentLoaded()
    {
        RewardItemsRootGrid?.Reposition();
        ChargeItemsRootGrid?.Reposition();
        base.OnContentLoaded();
    }
}
