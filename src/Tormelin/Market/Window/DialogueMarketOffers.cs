namespace Tormelin;

/// <summary>The market's window: a cell for each stall, and a larger one for the stall that is chosen.</summary>
public sealed class DialogueMarketOffers : DialogueBase
{
    public UIRepositionGrid MarketOffersGrid = null!;

    /// <summary>A <see cref="DialogueMarketOfferContainer"/>.</summary>
    public SceneObject MarketOfferBlueprint = null!;

    public DialogueMarketOfferContainer SelectedOfferContainer = null!;

    /// <summary>Stand in the last places of the grid until a level brings their stalls.</summary>
    public SceneObject[] ClosedStalls = [];

    private const int Places = 6;

    private readonly List<DialogueMarketOfferContainer> cells = [];
    private IReadOnlyList<ViewMarketPlaceOfferHolder> marketOffers = [];
    private ViewMarketPlaceOfferHolder? selected;

    public void SetMarketOffers(IReadOnlyList<ViewMarketPlaceOfferHolder> stalls) => marketOffers = stalls;

    public void SetSelectedMarketOffer(ViewMarketPlaceOfferHolder? stall) => selected = stall;

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        ScenicUIHelper.HideBlueprints(MarketOfferBlueprint);
        SetUpCells(areNew: PendingLoadContent.Add);
        PendingLoadContent.Add(SelectedOfferContainer);
        LoadContent();
    }

    public override void Refresh()
    {
        SetUpCells(areNew: cell => cell.Load(Facade));
        base.Refresh();
    }

    public override void Unload()
    {
        base.Unload();
        (marketOffers, selected) = ([], null);
        cells.Clear();
        MarketOffersGrid.DestroyChildren();
    }

    protected override void OnContentLoaded()
    {
        base.OnContentLoaded();
        HandlePreloadComplete();
        HandleLoadComplete();
    }

    private void SetUpCells(Action<DialogueBase> areNew)
    {
        // A new level reads all stalls anew.
        selected = marketOffers.FirstOrDefault(stall => stall.Index == selected?.Index);
        SelectedOfferContainer.SetMarketOffer(selected);
        foreach (var (i, stall) in marketOffers.Index())
        {
            bool isNew = i == cells.Count;
            if (isNew)
                cells.Add(ScenicUIHelper.CreateChild(MarketOffersGrid.Object, MarketOfferBlueprint).Get<DialogueMarketOfferContainer>()!);
            var cell = cells[i];
            cell.Object.Name = $"{stall.Index:0000000}";
            cell.SetMarketOffer(stall);
            cell.Highlight?.SetActive(stall == selected);
            cell.Object.SetActive(true);
            if (isNew)
                areNew(cell);
        }

        foreach (var cell in cells.Skip(marketOffers.Count))
            cell.Object.SetActive(false);
        foreach (var (i, closed) in ClosedStalls.Index())
            closed.SetActive(Places - ClosedStalls.Length + i >= marketOffers.Count);
        MarketOffersGrid.Reposition();
    }
}
