namespace Tormelin;

/// <summary>The window of any offer that is no tile object. "extras" lists what comes with it, if anything does.</summary>
public sealed class DialogueShopOfferDefault : DialogueShopOfferBase
{
    protected override void Prepare(OfferItem offer) =>
        I18nPlaceholders["extras"] = DialogueOfferItemContainer.ListExtras(offer, Facade.ItemManager);
}
