namespace Tormelin;

/// <summary>The cell of an offer. "amount" and the symbols below are the first line of its price.</summary>
public sealed class DialogueShopOfferContainer : DialogueShopOfferContent
{
    public enum State
    {
        Normal = 0,
        Highlight = 1,
    }

    public void SetText(OfferItem offerItem)
    {
        OfferItem = offerItem;
        var invoice = offerItem.Invoices.FirstOrDefault(invoice => invoice.IsPublic);
        if (invoice != null)
            ShowDefinition(invoice.FeeDefinition);
        I18nPlaceholders["amount"] = invoice?.TotalFeeAmount ?? 0;
        AddOfferPlaceholders(offerItem.Definition);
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

    public override void Unload()
    {
        SetState(State.Normal);
        base.Unload();
    }
}
