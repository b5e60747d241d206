namespace Tormelin;

/// <summary>What the cell and the window of an offer share: "name", "amount_gain", and what the offer and its thing require.</summary>
public abstract class DialogueShopOfferContent : DialogueBase, IOfferContent
{
    public OfferItem? OfferItem { get; protected set; }

    protected void AddOfferPlaceholders(OfferDefinition offer)
    {
        I18nPlaceholders["name"] = ScenicUIHelper.GetOfferLocalizationTag(offer).ToI18nPlaceholder();
        I18nPlaceholders["amount_gain"] = offer.OfferedAmount;
        I18nPlaceholders.AddRange(GetPlaceholdersFromRequirements(offer.OfferedDefinition));
        I18nPlaceholders.AddRange(GetPlaceholdersFromRequirements(offer));
    }
}
