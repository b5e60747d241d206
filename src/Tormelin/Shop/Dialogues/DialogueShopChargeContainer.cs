namespace Tormelin;

/// <summary>One line of a price: its symbol, "amount", "icon", "name", and the player's "stock".</summary>
public sealed class DialogueShopChargeContainer : DialogueBase
{
    public void SetText(ChargeInvoice invoice)
    {
        ShowDefinition(invoice.FeeDefinition);
        I18nPlaceholders["amount"] = invoice.TotalFeeAmount;
        I18nPlaceholders["stock"] = invoice.TotalStockAmount;
        I18nPlaceholders["icon"] = ScenicUIHelper.GetIconString(invoice.FeeDefinition.Asset);
        I18nPlaceholders.AddName(invoice.FeeDefinition, invoice.TotalFeeAmount);
    }

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        HandlePreloadComplete();
        HandleLoadComplete();
    }
}
