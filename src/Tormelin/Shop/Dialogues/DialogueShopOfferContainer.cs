namespace Tormelin;

/// <summary>
/// An offer's cell. "amount", "icon" and its symbols are the first line of the price, "stock" is what the player has of it; "gems" is
/// set for gems.
/// </summary>
public sealed class DialogueShopOfferContainer : DialogueShopOfferContent
{
    public enum State
    {
        Normal = 0,
        Highlight = 1,
    }

    private ChargeInvoice? Price => OfferItem?.Invoices.FirstOrDefault(invoice => invoice.IsPublic);

    /// <summary>The offer is shown when the cell loads.</summary>
    public void SetOffer(OfferItem offerItem) => OfferItem = offerItem;

    public void SetText(OfferItem offerItem)
    {
        OfferItem = offerItem;
        var invoice = Price;
        if (invoice != null)
            ShowDefinition(invoice.FeeDefinition);
        I18nPlaceholders["amount"] = invoice?.TotalFeeAmount ?? 0;
        I18nPlaceholders["icon"] = invoice == null ? null : ScenicUIHelper.GetIconString(invoice.FeeDefinition.Asset);
        CountStock();
        I18nPlaceholders["gems"] = invoice?.FeeDefinition.Id == KnownIds.HardCurrency ? true : null;
        AddOfferPlaceholders(offerItem);
    }

    /// <summary>What a click on any button of the cell is about.</summary>
    public void SetEvent(object? parameter) => SetButtonParameters(parameter);

    public void SetState(State state)
    {
        foreach (var marker in Object.GetAllBelow<WidgetHighlightIcon>(inactive: true))
            marker.Object.SetActive(state == State.Highlight);
    }

    /// <summary>Texts and conditions look at the data again.</summary>
    public void SetAllPreloadComplete()
    {
        if (HasFacade)
            HandlePreloadComplete();
    }

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        if (OfferItem != null)
            SetText(OfferItem);
        HandlePreloadComplete();
        HandleLoadComplete();
    }

    /// <summary>The purse may have changed meanwhile.</summary>
    public override void Refresh()
    {
        CountStock();
        base.Refresh();
    }

    public override void Unload()
    {
        SetState(State.Normal);
        base.Unload();
    }

    private void CountStock() => I18nPlaceholders["stock"] = HasFacade && Price is { } price
        ? Facade.ItemManager.GetDefinitionTotalStockAmount(price.FeeDefinition, includeArchive: false)
        : null;
}
