/*
 * Carries a tile object's window from its request for offers to its closing. Open raises the
 * request, the mediator's tree answers through OnRequestOffersComplete, and the last answer starts
 * the loading. OnLoadComplete then hands offers and tile object to the window. Later an executed
 * offer or a regained focus has the prices worked out again. Subclasses say which offers to ask
 * for and where in the window they go.
 */
namespace Tormelin;

/// <summary>Drives the window of a tile object: asks for its offers, loads it when they are there, and keeps their prices true.</summary>
public abstract class ScenicPopupTileObjectComponentBase(ScenicPopupTileObjectMediator mediator, string asset, TileObjectItem item)
    : ScenicPromptViewComponentBase(mediator.Facade, asset)
{
    private readonly List<OfferItem> offerItems = [];
    /// <summary>
    /// Deliveries still to come; the window loads when this reaches 0.
    /// </summary>
    private int requestCount;

    public event Action<ScenicPopupTileObjectComponentBase, IReadOnlyList<OfferDefinition>>? OnRequestOffers;

    public TileObjectItem Item => item;

    public ScenicPopupTileObjectMediator ParentMediator => mediator;

    protected IReadOnlyList<OfferItem> OfferItems => offerItems;

    /// <summary>Offers that sell exactly what the player lacks for the <see cref="OfferItems"/>.</summary>
    protected List<OfferItem> InvoiceOfferItems { get; } = [];

    public void Open()
    {
        List<OfferDefinition> definitions = [.. RequestOffers()];
        // Upgrades and the other offers are delivered apart; an empty request is answered once.
        requestCount = Math.Max(1, definitions.DistinctBy(offer => offer.Family == Family.OfferConstruct).Count());
        // The count is set before this call, so that an answer which comes during it is counted
        // properly.
        OnRequestOffers?.Invoke(this, definitions);
    }

    public void Close() => Dispose();

    public void OnRequestOffersComplete(IEnumerable<OfferItem> offers)
    {
        offerItems.AddRange(offers);
        // With upgrades and boosts the count starts at 2: the first delivery takes it to 1 and
        // only waits, the second takes it to 0 and loads the window.
        if (--requestCount != 0)
            return;

        CreateInvoiceOffers();
        Load();
    }

    public virtual void OnOfferExecuted(OfferItem offer, RootItem? bookedItem, object? owner) => RefreshOffers();

    protected abstract IEnumerable<OfferDefinition> RequestOffers();

    /// <summary>Hands the offers to the window.</summary>
    protected abstract void SetOffers(ScenicWindowElement window);

    protected List<OfferItem> GetOffers(Family family) => offerItems.FindAll(offer => offer.Definition.Family == family);

    protected override void OnLoadComplete()
    {
        var window = Window;
        window.OnFocusChanged += HandleFocusChanged;
        // The window's dialogues store what they are handed and read it when they collect, so all
        // of it goes in before the base method carries on.
        SetOffers(window);
        window.GetProcessor<IScenicTileObjectItemsProcessor>().SetTileObjectItems([item]);
        base.OnLoadComplete();
    }

    private void HandleFocusChanged(ScenicWindowElement window)
    {
        // What the player owns may have changed while another window had the focus.
        if (window is { Focused: true, Active: true })
            RefreshOffers();
    }

    private void RefreshOffers()
    {
        if (!IsReady)
            return;

        // The order matters: the shortfalls are read from the updated offers, and the window is
        // refreshed once both lists are right.
        mediator.Controller.ExecuteCommand(new OfferUpdateListNotification { OfferItems = offerItems });
        CreateInvoiceOffers();
        Refresh();
    }

    private void CreateInvoiceOffers()
    {
        // Emptied and refilled rather than replaced, because the windows hold on to this very
        // list.
        InvoiceOfferItems.Clear();
        // The upper bound keeps the cast to ushort below exact: 65535 fits, while 65536 would turn
        // into 0.
        var lacks = offerItems.SelectMany(offer => offer.Invoices).Where(line => line.DeficiencyAmount is > 0 and <= ushort.MaxValue);
        foreach (var lack in lacks)
        {
            // Only a shop offer for exactly one piece will do, since its count is then the
            // shortfall itself: 7 missing pieces become that offer 7 times.
            var singlePiece = Facade.DefinitionManager.Offers.GetFirstByOffered(lack.FeeDefinition,
                offer => offer is { Family: Family.OfferShop, OfferedAmount: 1 } && offer.FulfilsAllRequirements(Facade.ItemManager));
            // A good that is not sold singly gets no offer, and the others still do.
            if (singlePiece == null)
                continue;

            mediator.Controller.ExecuteCommand(new OfferCreateSingleNotification
            {
                Definition = singlePiece,
                Count = (ushort)lack.DeficiencyAmount,
                Callback = InvoiceOfferItems.Add,
            });
        }
    }
}
