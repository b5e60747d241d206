namespace Vorn.Scenic;

/// <summary>
/// Before it looks for a value, it gives the dialogue "requirement_tileobject" if the offer above wants a licence that the
/// player does not have: the name of the building that sells it.
/// </summary>
public sealed class ConditionShopLocked : ConditionPlaceholder
{
    protected override bool? Test()
    {
        if (Object.GetAbove<IOfferContent>(inactive: true)?.OfferItem is { } offer
            && NeedsLicence(offer.Definition, ParentContent!.Facade.ItemManager))
        {
            var definitions = ParentContent.Facade.DefinitionManager;
            ParentContent.I18nPlaceholders["requirement_tileobject"] =
                definitions.TileObjects[KnownIds.MerchantHouse]?.LocalizationTag.ToI18nPlaceholder();
        }

        return base.Test();
    }

    public static bool NeedsLicence(OfferDefinition offer, ItemManager itemManager) =>
        offer.OfferChargeDefinitions.Any(charge => charge.FeeDefinitionId == KnownIds.MarketLicense && charge.GetFeeAmount(1, 1) > 0)
        && itemManager.Resources.GetEntryByDefinition(KnownIds.MarketLicense) is not { StockAmount: >= 1 };
}
