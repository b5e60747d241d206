namespace Tormelin;

/// <summary>Drives the market's window, which is loaded once and then only shown and hidden.</summary>
public sealed class ScenicMarketPlaceViewComponent(ScenicViewProxy facade, string asset) : ScenicPromptViewComponentBase(facade, asset)
{
    private IReadOnlyList<ViewMarketPlaceOfferHolder> offerHolders = [];

    private DialogueMarketOffers? Dialogue => IsReady ? Window.GetProcessor<DialogueMarketOffers>() : null;

    public void Open()
    {
        SetSelectedMarketOffer(null, refresh: false);
        SetActive(true);
    }

    public void Close() => SetActive(false);

    public void UpdateOffers(IReadOnlyList<ViewMarketPlaceOfferHolder> stalls, bool refresh)
    {
        offerHolders = stalls;
        WindowElement?.GetProcessor<DialogueMarketOffers>().SetMarketOffers(stalls);
        if (refresh && WantedActive == true)
            Dialogue?.Refresh();
    }

    public void SetSelectedMarketOffer(ViewMarketPlaceOfferHolder? stall, bool refresh)
    {
        Dialogue?.SetSelectedMarketOffer(stall);
        if (refresh)
            Dialogue?.Refresh();
    }

    /// <summary>The stall is in the list already.</summary>
    public void AddMarketOffer(ViewMarketPlaceOfferHolder stall) => Dialogue?.Refresh();

    public void HandleMarketOfferBought(ViewMarketPlaceOfferHolder stall) => SetSelectedMarketOffer(null, refresh: true);

    public void HandleMarketOfferRemoved(ViewMarketPlaceOfferHolder stall) => SetSelectedMarketOffer(null, refresh: true);

    protected override void OnLoadComplete()
    {
        Window.GetProcessor<DialogueMarketOffers>().SetMarketOffers(offerHolders);
        base.OnLoadComplete();
    }
}
