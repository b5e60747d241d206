/*
 * Fills the window of a harvest building with its figures, its upgrade buttons and its boosts. The
 * setters only store the offers they are handed, and Collect reads them later to fill the buttons.
 * A tile object that is no HarvestBuildingItem gets what the base class provides and a progress of
 * 0.
 */
namespace Tormelin;

/// <summary>
/// A building at work: "timer_seconds", "production_ratio", "activity", and the "produce_reward" of what it is making just now.
/// Its custom offers are its upgrades.
/// </summary>
public class DialogueTileObjectProduction : DialogueTileObjectBase, IScenicCustomOfferItemsProcessor, IScenicInvoiceOfferItemsProcessor
{
    protected IEnumerable<OfferItem> UpgradeOfferItems { get; private set; } = [];

    protected IEnumerable<OfferItem> InvoiceOfferItems { get; private set; } = [];

    public void SetCustomOfferItems(IEnumerable<OfferItem>? offerItems) => UpgradeOfferItems = offerItems ?? [];

    public void SetInvoiceOfferItems(IEnumerable<OfferItem> offerItems) => InvoiceOfferItems = offerItems;

    public override void SetTileObjectItems(IEnumerable<TileObjectItem> items)
    {
        base.SetTileObjectItems(items);
        if (TileObjectItem is not HarvestBuildingItem building)
            return;

        // What is being made can belong to another definition than the building's own, so activity
        // and rewards both come from this one.
        var producer = building.CurrentProducerDefinition;
        CollectCountdown(() => building.ProduceTimeFinish);
        // Rounded up, so a progress of 0.421 shows as 43, and the slightest start already shows as
        // 1.
        TileObjectI18nPlaceholders["production_ratio"] = building.ToI18nPlaceholder(_ => Math.Ceiling(GetProgress() * 100));
        TileObjectI18nPlaceholders["activity"] = GetActivity(producer).ToI18nPlaceholder();
        TileObjectI18nPlaceholders.AddRewards("produce_reward", producer.ProduceRewards, Facade.ItemManager);
    }

    public override float GetProgress() => (TileObjectItem as HarvestBuildingItem)?.CalculateCurrentProductionRatio(CurrentTick) ?? 0;

    protected override void Collect()
    {
        var buttons = ResetButtons(ViewEventAction.Apply);
        // Offers beyond the number of buttons are dropped.
        CollectUpgrades(UpgradeOfferItems.Where(IsEligible).Take(buttons.Count), buttons);
        CollectBoosts(dynamic: false);
    }

    /// <summary>
    /// The order of the arms decides: a monster building whose first reward is "water" gives
    /// "info_filling", because that arm stands before the monster one. Without rewards the asset is
    /// null and the family alone decides.
    /// </summary>
    private static string GetActivity(HarvestBuildingDefinition producer) =>
        (producer.Family, producer.ProduceRewards.FirstOrDefault()?.GainDefinition?.Asset) switch
        {
            (Family.HarvestBuildingSoftcurrency, _) => "info_rent",
            (_, "water") => "info_filling",
            (Family.HarvestBuildingMonster, _) or (_, "egg" or "milk" or "honey") => "info_coming",
            (Family.HarvestBuildingCrafting or Family.HarvestBuildingMaterials, _) => "info_making",
            _ => "info_growing",
        };
}
