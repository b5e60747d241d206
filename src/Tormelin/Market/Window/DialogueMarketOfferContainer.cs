namespace Tormelin;

/// <summary>
/// One stall: the merchant's "name", the "timer_seconds" it still waits, and what it costs to end the wait: "amount_special" of
/// "icon_special".
/// </summary>
public sealed class DialogueMarketOfferContainer : DialogueBase
{
    public DialogueMarketOfferRewardsContainer[] RewardContainers = [];
    public DialogueGenericOfferItemsContainer[] ChargeOfferItemsContainers = [];

    /// <summary>Get the merchant's name, and the number of the stall's colour.</summary>
    public WidgetSprite[] MerchantSprites = [], ColorSprites = [];

    /// <summary>Shown without a stall, with one, and with one that does not wait.</summary>
    public SceneObject? Unselected, Selected, OfferOpenObject;

    public SceneObject? OfferOKObject, OfferNoChargeBalanceObject, OfferPendingObject;

    /// <summary>Plays its tweens when the wait ends.</summary>
    public SceneObject? OfferOpeningObject;

    /// <summary>Marks the chosen stall in the grid.</summary>
    public SceneObject? Highlight;

    private const int Colors = 6;

    private ViewMarketPlaceOfferHolder? marketOffer;
    private bool isDirty = true, wasPending;

    public void SetMarketOffer(ViewMarketPlaceOfferHolder? stall)
    {
        if (stall != marketOffer)
            Selected?.Get<UiEntrance>()?.Play();
        isDirty |= stall != marketOffer || stall is { IsDirty: true };
        marketOffer = stall;
    }

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        SetUp();
        HandlePreloadComplete();
        HandleLoadComplete();
    }

    public override void Refresh()
    {
        SetUp();
        base.Refresh();
        foreach (var label in Object.GetAllBelow<WidgetLabel>(inactive: true))
            label.UpdateLabelContent();
    }

    public override void Unload()
    {
        (marketOffer, isDirty, wasPending) = (null, true, false);
        base.Unload();
    }

    private void SetUp()
    {
        if (!isDirty)
            return;

        isDirty = false;
        if (marketOffer is { } stall)
            ShowMerchant(stall);
        foreach (var goods in RewardContainers)
        {
            goods.SetMarketOffer(marketOffer);
            goods.Load(Facade);
        }

        foreach (var prices in ChargeOfferItemsContainers)
        {
            prices.SetGeneralOfferItems(marketOffer?.OfferItems);
            prices.SetCustomOfferItems(marketOffer?.OfferItems);
            prices.Load(Facade);
        }

        // Buttons that open an explanation are about their goods.
        foreach (var button in Object.GetAllBelow<ButtonCustomEvent>(inactive: true))
        {
            if (button.OnClickEvent != ViewEventAction.Open)
                button.ObjectParameter = marketOffer;
        }

        ShowState(marketOffer?.GetState(Facade.ItemManager.CurrentTick));
    }

    private void ShowMerchant(ViewMarketPlaceOfferHolder stall)
    {
        var world = Facade.ItemManager;
        I18nPlaceholders["name"] = (stall.LocalizationTag ?? "").ToI18nPlaceholder();
        var price = stall.BoostOfferItem?.Invoices is [var first, ..] ? first : null;
        I18nPlaceholders["amount_special"] = price?.TotalFeeAmount ?? 0;
        I18nPlaceholders["icon_special"] = price == null ? "" : ScenicUIHelper.GetIconString(price.FeeDefinition.Asset);
        I18nPlaceholders["timer_seconds"] =
            stall.ToI18nPlaceholder(_ => GameTime.GetWholeSeconds(stall.DestructTimeFinish - world.CurrentTick));
        foreach (var sprite in MerchantSprites)
            sprite.SetContent(stall.LocalizationTag ?? "");
        foreach (var sprite in ColorSprites)
            sprite.SetContent($"{Math.Abs(stall.Index / 10 % Colors)}");
    }

    private void ShowState(OfferState? state)
    {
        bool isPending = state == OfferState.Pending, isOpen = state != null && !isPending;
        Unselected?.SetActive(state == null);
        Selected?.SetActive(state != null);
        OfferOpenObject?.SetActive(isOpen);
        OfferOKObject?.SetActive(state == OfferState.OK);
        OfferNoChargeBalanceObject?.SetActive(isOpen && state != OfferState.OK);
        OfferPendingObject?.SetActive(isPending);
        if (wasPending && isOpen)
        {
            OfferOpeningObject?.SetActive(true);
            OfferOpeningObject?.RestartTweens();
        }

        wasPending = isPending;
    }

    protected override void OnDisable()
    {
        OfferOpeningObject?.SetActive(false);
        base.OnDisable();
    }
}
