namespace Tormelin;

/// <summary>What a stall sells, and what comes with it.</summary>
public sealed class DialogueMarketOfferRewardsContainer : DialogueBase
{
    public UIRepositionGrid RewardsGrid = null!;

    /// <summary>Each a <see cref="DialoguePromptAmountContainer"/>. Without one, these entries are left out.</summary>
    public SceneObject? OfferedBlueprint, RewardBlueprint;

    private readonly List<DialoguePromptAmountContainer> offeredEntries = [], rewardEntries = [];
    private ViewMarketPlaceOfferHolder? marketOffer;

    public void SetMarketOffer(ViewMarketPlaceOfferHolder? stall) => marketOffer = stall;

    /// <remarks>The stall's cell loads it again whenever the stall has changed.</remarks>
    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        ScenicUIHelper.HideBlueprints(OfferedBlueprint, RewardBlueprint);
        Fill(offeredEntries, OfferedBlueprint, "goods", marketOffer?.GetGoods() ?? []);
        Fill(rewardEntries, RewardBlueprint, "reward", marketOffer?.GetRewards(facade.ItemManager) ?? []);
        RewardsGrid.Reposition();
        HandlePreloadComplete();
        HandleLoadComplete();
    }

    public override void Unload()
    {
        base.Unload();
        marketOffer = null;
        offeredEntries.Clear();
        rewardEntries.Clear();
        RewardsGrid.DestroyChildren();
    }

    private void Fill(
        List<DialoguePromptAmountContainer> entries, SceneObject? template, string name, List<RewardDefinition.RewardStruct> amounts)
    {
        if (template == null)
            return;

        while (entries.Count < amounts.Count)
        {
            var entry = ScenicUIHelper.CreateChild(RewardsGrid.Object, template);
            entry.Name = $"{name}{entries.Count:000}";
            entries.Add(entry.Get<DialoguePromptAmountContainer>()!);
        }

        foreach (var (i, entry) in entries.Index())
        {
            entry.Object.SetActive(i < amounts.Count);
            if (i >= amounts.Count)
                continue;

            entry.SetText(amounts[i].TotalAmount, amounts[i].Definition);
            entry.Load(Facade);
        }
    }
}
