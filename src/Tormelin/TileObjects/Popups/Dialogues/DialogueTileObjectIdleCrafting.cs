namespace Tormelin;

/// <summary>
/// A workshop that waits for an order. The plain values are those of the level whose recipe is chosen, "timer_seconds" its time as a
/// text, "building_level" the workshop's own, "advice" where a lacking good comes from.
/// The first Apply buttons take the upgrades, the others the recipe.
/// </summary>
public sealed class DialogueTileObjectIdleCrafting : DialogueTileObjectBase, IScenicCustomOfferItemsProcessor,
    IScenicProduceOfferItemsProcessor, IScenicUpgradeOfferItemsProcessor, IScenicSelectedObjectsProcessor
{
    public DialogueBase[] ProduceOfferItemsContainers = [], UpgradeOfferItemsContainers = [];

    public DialogueHarvestBuildingLevelsContainer[] BuildingLevelsContainers = [];

    /// <summary>Shows the chosen recipe's product.</summary>
    public WidgetSprite? Product;

    /// <summary>Played when another recipe is chosen.</summary>
    public UiEntrance[] Entrances = [];

    private IEnumerable<OfferItem> upgradeOfferItems = [], produceOfferItems = [];
    private IEnumerable<OfferItem>? customOfferItems;
    private HarvestBuildingDefinition? selected;

    public void SetUpgradeOfferItems(IEnumerable<OfferItem> offerItems) => upgradeOfferItems = offerItems;

    public void SetProduceOfferItems(IEnumerable<OfferItem> offerItems) => produceOfferItems = offerItems;

    public void SetCustomOfferItems(IEnumerable<OfferItem>? offerItems) => customOfferItems = offerItems;

    public void SetSelectedObjects(IEnumerable<object?> objects)
    {
        selected = objects.OfType<HarvestBuildingDefinition>().First();
        foreach (var row in BuildingLevelsContainers)
            row.SetSelectedObjects([selected]);
        foreach (var entrance in Entrances)
            entrance.Play();
    }

    public override void Unload()
    {
        (upgradeOfferItems, produceOfferItems, customOfferItems, selected) = ([], [], null, null);
        base.Unload();
    }

    protected override void Collect()
    {
        if (selected == null)
            return;

        // A level that is not reached has none.
        var recipes = produceOfferItems.Where(offer => offer.Definition.OfferOwnerDefinitions.Contains(selected)).ToList();
        var buttons = ResetButtons(ViewEventAction.Apply);
        buttons.ForEach(button => button.ObjectParameter = recipes.FirstOrDefault());
        CollectBaseInformation(selected, "");
        TileObjectI18nPlaceholders["timer_seconds"] = ScenicUIHelper.GetTimeString((long)selected.ProduceTimeDuration);
        TileObjectI18nPlaceholders["building_level"] = TileObjectItem!.Definition.BuildingLevel;
        var lacking = recipes.SelectMany(recipe => recipe.Invoices).FirstOrDefault(invoice => invoice.IsDeficiency);
        TileObjectI18nPlaceholders["advice"] =
            (lacking == null ? "info_ask_good" : $"{lacking.FeeDefinition.LocalizationTag}_hint").ToI18nPlaceholder();
        if (selected.ProduceRewards.FirstOrDefault()?.GainDefinition is { } product)
            Product?.SetContent(product.Asset);
        CollectUpgrades(upgradeOfferItems, buttons);
        SetupContainers(ProduceOfferItemsContainers, recipes, customOfferItems);
        SetupContainers(UpgradeOfferItemsContainers, upgradeOfferItems, customOfferItems);
    }

    protected override void CreateContent() =>
        PendingLoadContent.AddRange([.. ProduceOfferItemsContainers, .. UpgradeOfferItemsContainers]);
}
