namespace Tormelin;

/// <summary>
/// What the cell and the window of an offer share: "name", "description", "amount_gain", "state" as a number, what the offer and
/// its thing require, and what it brings: "yield_icon" and "yield_amount", "yield_time" if it does so again and again, and
/// "yield_note", the shorter of the two. For goods "yield_stock" is how many the player has.
/// </summary>
public abstract class DialogueShopOfferContent : DialogueBase, IOfferContent
{
    /// <summary>Shows the symbol of what the offer brings.</summary>
    public UiSprite? YieldSprite;

    public OfferItem? OfferItem { get; protected set; }

    protected void AddOfferPlaceholders(OfferItem offerItem)
    {
        var offer = offerItem.Definition;
        string name = ScenicUIHelper.GetOfferLocalizationTag(offer);
        I18nPlaceholders["name"] = name.ToI18nPlaceholder();
        I18nPlaceholders[$"{name}_count"] = 1;
        I18nPlaceholders["amount_gain"] = offer.OfferedAmount;
        I18nPlaceholders["state"] = (int)offerItem.State;
        I18nPlaceholders.AddRange(GetPlaceholdersFromRequirements(offer.OfferedDefinition));
        I18nPlaceholders.AddRange(GetPlaceholdersFromRequirements(offer));
        I18nPlaceholders["level_icon"] = ScenicUIHelper.GetIconString("level");
        if (!HasFacade)
            return;

        string[] tags = [$"{offer.LocalizationTag}_description", $"{offer.OfferedDefinition?.LocalizationTag}_description"];
        I18nPlaceholders["description"] = Array.Find(tags, Facade.I18nManager.HasText)?.ToI18nPlaceholder();
        AddYield(offer);
    }

    /// <summary>"45 s", "4 min", "1 h 30 min".</summary>
    protected string GetShortTime(float seconds)
    {
        long whole = (long)seconds;
        string?[] parts = [Part(whole / 3600, "hours"), Part(whole % 3600 / 60, "minutes"), Part(whole % 60, "seconds")];
        return string.Join(' ', parts.OfType<string>().Take(2));

        string? Part(long value, string unit) =>
            value > 0 ? Facade.I18nManager.GetFormatted($"shop_{unit}", new I18nPlaceholders { { "value", value } }) : null;
    }

    private void AddYield(OfferDefinition offer)
    {
        if (offer.OfferedDefinition is ResourceDefinition resource)
        {
            Add(resource, offer.OfferedAmount, $"× {offer.OfferedAmount}");
            I18nPlaceholders["yield_stock"] = Facade.ItemManager.Resources.GetStock(resource);
        }
        else if (offer.OfferedDefinition is HarvestBuildingDefinition harvest && First(harvest.ProduceRewards) is { } product)
        {
            string time = GetShortTime(harvest.ProduceTimeDuration);
            I18nPlaceholders["yield_time"] = time;
            Add(product.GainDefinition!, product.GainAmount, time);
        }
        else if (offer.OfferedDefinition is TileObjectDefinition thing && First(thing.ConstructFinishRewardLoans) is { } loan)
        {
            Add(loan.GainDefinition!, loan.GainAmount, $"+{loan.GainAmount}");
        }

        RewardDefinition? First(IEnumerable<RewardDefinition> rewards) =>
            rewards.GetPublic(Facade.ItemManager).FirstOrDefault(reward => reward.GainDefinition is ResourceDefinition);

        void Add(RootDefinition gain, long amount, string note)
        {
            I18nPlaceholders["yield_icon"] = ScenicUIHelper.GetIconString(gain.Asset);
            I18nPlaceholders["yield_amount"] = amount;
            I18nPlaceholders["yield_note"] = note;
            I18nPlaceholders.AddName(gain, amount, "yield_name");
            YieldSprite?.SpriteName = gain.Asset;
        }
    }
}
