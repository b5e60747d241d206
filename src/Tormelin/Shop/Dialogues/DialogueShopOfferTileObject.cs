namespace Tormelin;

/// <summary>
/// The window of something to build: "size_x", "size_z", "max_use_amount", "construct_time" unless it stands at once,
/// "benefit_amount" and "_icon", "loan_amount", "_icon" and "_name", "income_time", and "income_amount", "_icon" and "_name"
/// ("income2_…" for the second). The <see cref="DialoguePromptAmountContainer"/>s below show the first income.
/// </summary>
public sealed class DialogueShopOfferTileObject : DialogueShopOfferBase
{
    /// <summary>Shows the symbol of what is lent.</summary>
    public UiSprite? LoanSprite;

    protected override void Prepare(OfferItem offer)
    {
        if (offer.Definition.OfferedDefinition is not TileObjectDefinition offered)
            return;

        var benefit = offered.ConstructStartRewards.GetPublic(Facade.ItemManager).FirstOrDefault();
        I18nPlaceholders["size_x"] = offered.DimensionTileWidth;
        I18nPlaceholders["size_z"] = offered.DimensionTileDepth;
        I18nPlaceholders["benefit_amount"] = benefit?.GainAmount ?? 0;
        I18nPlaceholders["benefit_icon"] = ScenicUIHelper.GetIconString(benefit?.GainDefinition?.Asset ?? "");
        I18nPlaceholders["max_use_amount"] = offered.Limit;
        I18nPlaceholders["income_amount"] = 0;
        I18nPlaceholders["income_name"] = I18nPlaceholders["income_icon"] = I18nPlaceholders["income_time"] = "";
        if (offered.ConstructTimeDuration > 0)
        {
            I18nPlaceholders["construct_time"] = ScenicUIHelper.GetTimeString((long)offered.ConstructTimeDuration);
            I18nPlaceholders["construct_time_short"] = GetShortTime(offered.ConstructTimeDuration);
        }

        var harvest = offered.GetFirstOfTypeInUpgrades<HarvestBuildingDefinition>();
        if (harvest != null)
            AddIncome(harvest);
        AddLoan(harvest ?? offered.GetFirstOfTypeInUpgrades<IdleBuildingDefinition>() ?? offered);
    }

    private void AddIncome(HarvestBuildingDefinition harvest)
    {
        var incomes = harvest.ProduceRewards.GetPublic(Facade.ItemManager)
            .Where(reward => reward.GainDefinition?.Family == Family.ResourceCurrencies).ToList();
        foreach (var (index, income) in incomes.Index())
        {
            var gain = income.GainDefinition!;
            string prefix = index == 0 ? "income_" : $"income{index + 1}_", icon = ScenicUIHelper.GetIconString(gain.Asset);
            I18nPlaceholders[prefix + "amount"] = income.GainAmount;
            I18nPlaceholders[prefix + "icon"] = icon;
            I18nPlaceholders[prefix + "name"] = gain.Id is KnownIds.SoftCurrency or KnownIds.MaterialResource or KnownIds.HardCurrency
                ? icon
                : Facade.I18nManager.GetText(gain.LocalizationTag, income.GainAmount);
        }

        if ((incomes.FirstOrDefault() ?? harvest.ProduceRewards.FirstOrDefault()) is not { GainDefinition: { } product } first)
            return;

        I18nPlaceholders["income_time"] = ScenicUIHelper.GetTimeString((long)harvest.ProduceTimeDuration);
        QueueAll<DialoguePromptAmountContainer>(amount => amount.SetText(first.GainAmount, product));
    }

    private void AddLoan(TileObjectDefinition source)
    {
        if (!source.ConstructFinishRewardLoans.Any())
            return;

        var loan = source.ConstructFinishRewardLoans.FirstOrDefault(loan => loan.GainDefinition?.GetType() == typeof(ResourceDefinition));
        I18nPlaceholders["loan_amount"] = loan?.GainAmount ?? 0;
        I18nPlaceholders["loan_icon"] = loan == null ? "" : ScenicUIHelper.GetIconString(loan.GainDefinition!.Asset);
        I18nPlaceholders["loan_name"] = loan == null ? "" : Facade.I18nManager.GetText(loan.GainDefinition!.LocalizationTag, n: 2);
        if (loan != null)
            LoanSprite?.SpriteName = loan.GainDefinition!.Asset;
    }
}
