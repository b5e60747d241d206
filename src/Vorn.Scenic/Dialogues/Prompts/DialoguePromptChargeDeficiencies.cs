namespace Vorn.Scenic;

/// <summary>
/// Shows what the player lacks, and leads him to where the greatest part of it is sold: to that the buttons with
/// <see cref="ViewEventAction.SelectCategory"/> belong. "amount", "icon" and "hint" tell of the first thing.
/// </summary>
public sealed class DialoguePromptChargeDeficiencies : DialoguePromptBase, IScenicPromptChargeDeficienciesProcessor
{
    private IReadOnlyCollection<ChargeInvoice> deficiencies = [];

    public void SetChargeDeficiencies(IReadOnlyCollection<ChargeInvoice> deficiencies) => this.deficiencies = deficiencies;

    public override void Unload()
    {
        deficiencies = [];
        base.Unload();
    }

    protected override void Prepare()
    {
        var shown = deficiencies.Where(invoice => invoice.IsPublic).ToList();
        AddRows(ItemsGrid, ItemBlueprint, shown.Select(invoice => (invoice.DeficiencyAmount, invoice.FeeDefinition)));
        // The first of several that are equally great.
        var category = shown.Select(invoice => (invoice.DeficiencyAmount, Category: FindCategory(invoice)))
            .Where(sold => sold.Category != null).DefaultIfEmpty().MaxBy(sold => sold.DeficiencyAmount).Category;
        foreach (var button in Object.GetAllBelow<ButtonCustomEvent>(inactive: true))
        {
            if (button.OnClickEvent != ViewEventAction.SelectCategory)
                continue;

            button.ObjectParameter = category;
            ScenicUIHelper.SetActive(button.Object, category != null);
        }

        if (shown.Count == 0)
            return;

        I18nPlaceholders["amount"] = shown[0].DeficiencyAmount;
        I18nPlaceholders["icon"] = ScenicUIHelper.GetIconString(shown[0].FeeDefinition.Asset);
        I18nPlaceholders["hint"] = $"{shown[0].FeeDefinition.LocalizationTag}_hint".ToI18nPlaceholder();
    }

    private CategoryDefinition? FindCategory(ChargeInvoice invoice) =>
        Facade.DefinitionManager.Offers.GetFirstByOffered(invoice.FeeDefinition,
                offer => offer is { Family: Family.OfferShop, OfferCategoryDefinitions.Length: > 0 })
            ?.OfferCategoryDefinitions.FirstOrDefault(category => category.FulfilsAllRequirements(Facade.ItemManager));
}
