namespace Vorn.Scenic;

/// <summary>
/// A cell that shows one offer: "name", its price "amount", "amount_gain", all "goods", and what it requires. It fills the icon
/// containers, price lines, sprites (with what is paid), labels and buttons that it finds below itself.
/// </summary>
public sealed class DialogueOfferItemContainer : DialogueBase
{
    public enum State
    {
        Normal = 0,
        Highlight = 1,
    }

    public OfferItem? OfferItem { get; set; }

    /// <summary>Stands for a price that is not known: dashes that grow with the seconds.</summary>
    public static I18nPlaceholderObject GetUnknownPrice(DialogueBase dialogue) => dialogue.ToI18nPlaceholder(
        _ => new string('-', ((int)(((dialogue.Facade.ItemManager.CurrentTick / TimeSpan.TicksPerSecond) + 2) % 3) * 2) + 1));

    /// <summary>The goods that come with an offer, as symbols and amounts; none if nothing does.</summary>
    public static string? ListExtras(OfferItem offer, ItemManager itemManager)
    {
        var extras = offer.Definition.OfferExecutedRewards.GetPublic(itemManager)
            .Where(reward => reward.GainDefinition is ResourceDefinition)
            .Select(reward => $"{ScenicUIHelper.GetIconString(reward.GainDefinition!.Asset)}\u00A0{reward.GainAmount}").ToList();
        return extras.Count > 0 ? string.Join("  ", extras) : null;
    }

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        PendingLoadContent.Clear();
        QueueAll<DialogueDefinitionIconContainer>();
        QueueAll<DialogueChargeInvoiceContainer>();
        HandlePreloadComplete();
        LoadContent();
    }

    /// <summary>Before or after loading, and again whenever the offer has changed.</summary>
    public void SetOfferItem(OfferItem offerItem)
    {
        OfferItem = offerItem;
        var price = offerItem.Invoices.FirstOrDefault(invoice => invoice.IsPublic);
        SetupIcon(offerItem);
        if (price != null)
            SetupChargeInvoices(offerItem, price);
        UpdateText(offerItem, price);
        SetButtonParameters(offerItem);
    }

    /// <summary>A highlight stays.</summary>
    public void SetState(State state)
    {
        if (state != State.Highlight)
            return;

        foreach (var icon in Object.GetAllBelow<WidgetHighlightIconBase>(inactive: true))
            icon.Object.SetActive(true);
    }

    protected override void OnContentLoaded()
    {
        base.OnContentLoaded();
        HandleLoadComplete();
    }

    private void SetupIcon(OfferItem offerItem)
    {
        foreach (var icon in Object.GetAllBelow<DialogueDefinitionIconContainer>(inactive: true))
        {
            icon.SetDefinition(offerItem.Definition);
            if (icon.HasFacade)
                icon.Load(icon.Facade);
        }
    }

    private void SetupChargeInvoices(OfferItem offerItem, ChargeInvoice price)
    {
        foreach (var line in Object.GetAllBelow<DialogueChargeInvoiceContainer>(inactive: true))
        {
            line.SetCustomOfferItems([offerItem]);
            line.SetChargeInvoice(price);
            line.Refresh();
        }

        foreach (var sprite in Object.GetAllBelow<WidgetSprite>(inactive: true))
            sprite.SetContent(price.FeeDefinition.Asset);
    }

    private string ListGoods(OfferItem offer) =>
        $"{ScenicUIHelper.GetIconString(offer.Definition.OfferedDefinition?.Asset ?? "")}\u00A0{offer.GetTotalAmount()}  "
        + ListExtras(offer, Facade.ItemManager);

    private void UpdateText(OfferItem offerItem, ChargeInvoice? price)
    {
        I18nPlaceholders["amount"] = price == null ? GetUnknownPrice(this) : price.TotalFeeAmount;
        string name = ScenicUIHelper.GetOfferLocalizationTag(offerItem.Definition);
        I18nPlaceholders["name"] = name.ToI18nPlaceholder();
        I18nPlaceholders["amount_gain"] = I18nPlaceholders[name + "_count"] = offerItem.GetTotalAmount();
        I18nPlaceholders["goods"] = this.ToI18nPlaceholder(_ => ListGoods(offerItem));
        I18nPlaceholders.AddRange(
            GetPlaceholdersFromRequirements(offerItem.Definition.OfferedDefinition), GetPlaceholdersFromRequirements(offerItem.Definition));
        if (!HasFacade)
            return;

        foreach (var label in Object.GetAllBelow<WidgetLabel>(inactive: true))
            label.UpdateLabelContent();
    }
}
