namespace Vorn.Scenic;

/// <summary>
/// One line of a price: "name", "amount" that the player has, "amount_max" that he needs, "hint". If he lacks something and
/// an offer sells exactly that much, the buttons below lead to it, and "amount_special" and "icon_special" are its price.
/// </summary>
public sealed class DialogueChargeInvoiceContainer : DialogueBase, IScenicChargeInvoiceProcessor, IScenicCustomOfferItemsProcessor
{
    public InvoiceState[] InvoiceStates = [];

    /// <summary>What is shown in the state of the same place.</summary>
    public SceneObject[] InvoiceStateItems = [];

    /// <summary>Stands between this line and the one before it; the first line has none.</summary>
    public SceneObject? Joint;

    /// <summary>Runs while something is lacking.</summary>
    public Tween? Lack;

    private ChargeInvoice? chargeInvoice;
    private IEnumerable<OfferItem>? invoiceOfferItems;
    private OfferItem? exchange;

    public void SetChargeInvoice(ChargeInvoice? chargeInvoice) => this.chargeInvoice = chargeInvoice;

    public void SetCustomOfferItems(IEnumerable<OfferItem>? offerItems) => invoiceOfferItems = offerItems;

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        SetUp();
        HandlePreloadComplete();
        LoadContent();
    }

    public override void Refresh()
    {
        SetUp();
        foreach (var label in Object.GetAllBelow<WidgetLabel>(inactive: true))
            label.UpdateLabelContent();
        base.Refresh();
    }

    public override void Unload()
    {
        (chargeInvoice, invoiceOfferItems) = (null, null);
        SetExchange(null);
        base.Unload();
    }

    protected override void OnContentLoaded()
    {
        HandleLoadComplete();
        base.OnContentLoaded();
    }

    private void SetUp()
    {
        if (chargeInvoice is not { FeeDefinition: var fee } invoice)
            return;

        I18nPlaceholders.AddName(fee, invoice.TotalFeeAmount);
        I18nPlaceholders["hint"] = $"{fee.LocalizationTag}_hint".ToI18nPlaceholder();
        I18nPlaceholders["amount"] = invoice.TotalStockAmount;
        I18nPlaceholders["amount_max"] = invoice.TotalFeeAmount;
        SetExchange(invoiceOfferItems?.FirstOrDefault(offer => Sells(offer, invoice)));
        var price = exchange?.Invoices is [var first, ..] ? first : null;
        if (exchange != null)
            I18nPlaceholders["amount_special"] = price?.TotalFeeAmount ?? 0;
        I18nPlaceholders["icon_special"] = price == null ? "" : ScenicUIHelper.GetIconString(price.FeeDefinition.Asset);
        ShowDefinition(fee);
        new StateObjects<InvoiceState>(InvoiceStates, InvoiceStateItems).Show(
            !invoice.IsDeficiency ? InvoiceState.OK : exchange != null ? InvoiceState.EXCHANGE : InvoiceState.NO_EXCHANGE);
        if (Lack != null && Lack.Enabled != invoice.IsDeficiency)
        {
            Lack.Enabled = invoice.IsDeficiency;
            Lack.Reset();
        }
    }

    /// <remarks>Without one the buttons are still about what the dialogue above has told them.</remarks>
    private void SetExchange(OfferItem? offer)
    {
        if (offer != null || exchange != null)
            SetButtonParameters(offer);
        exchange = offer;
    }

    private static bool Sells(OfferItem offer, ChargeInvoice invoice) =>
        offer.Definition.OfferedDefinitionId == invoice.FeeDefinition.Id
        && (int)(offer.OfferShare * offer.OfferCount * offer.Definition.OfferedAmount) == invoice.DeficiencyAmount
        && offer.State != OfferState.NoRequirements;
}
