using System.Runtime.InteropServices;

namespace Tormelin;

/// <summary>A bare panel for developers that serves one order, with a button that books what a line wants.</summary>
public sealed class TradingPostUI : SceneScript
{
    public UIRepositionGrid Rows = null!;

    /// <summary>Copied for each open line; it has the buttons "buy" and "cheat".</summary>
    public SceneObject Row = null!;

    public UiButton Execute = null!;

    /// <summary>Stands in place of <see cref="Execute"/> while lines are open.</summary>
    public SceneObject Status = null!;

    private readonly List<Line> shown = [], current = [];

    /// <summary>Buy with a line of the order, Apply for the whole.</summary>
    public event Action<ViewEventArguments>? OnEvent;

    public DemandItem? DemandItem { get; set; }

    public ScenicViewProxy Facade { get; set; } = null!;

    public IController Controller { get; set; } = null!;

    public void SetDemandItem(DemandItem item) => DemandItem = item;

    protected override void OnCreate() => Execute.Clicked.Add(() => OnEvent?.Invoke(new(ViewEventAction.Apply, "Execute")));

    protected override void OnUpdate()
    {
        if (DemandItem is not { } demand)
            return;

        current.Clear();
        foreach (var line in demand.DemandOffers)
        {
            if (line is not { DemandOfferExecuted: not true, DemandOfferOfferItem.Definition.OfferChargeDefinitions: [var charge, ..] })
                continue;
            current.Add(new(line, charge, Facade.ItemManager.Resources.GetStock(charge.FeeDefinition!.Id)));
        }

        Execute.Object.SetActive(demand.AllOffersExecuted());
        Status.SetActive(!demand.AllOffersExecuted());
        if (CollectionsMarshal.AsSpan(current).SequenceEqual(CollectionsMarshal.AsSpan(shown)))
            return;

        shown.Clear();
        shown.AddRange(current);
        Rows.DestroyChildren();
        shown.ForEach(AddRow);
        Rows.Reposition();
    }

    private void AddRow(Line line)
    {
        var fee = line.Charge.FeeDefinition!;
        long amount = line.Charge.GetFeeAmount(line.Offer.DemandOfferCount, line.Offer.DemandOfferShare);
        var row = Row.Clone(Rows.Object);
        var buy = row.FindBelow("buy", inactive: true)!;
        buy.GetBelow<UiLabel>(inactive: true)!.Text = $"{fee.LocalizationTag}, {amount} / {line.Stock}";
        buy.Get<UiButton>()!.Clicked.Add(() => OnEvent?.Invoke(new(ViewEventAction.Buy, "BuyOffer", line.Offer)));
        row.FindBelow("cheat", inactive: true)!.Get<UiButton>()!.Clicked
            .Add(() => Controller.ExecuteCommand(new PlayerBookNotification { DefinitionId = fee.Id, Amount = amount }));
        row.SetActive(true);
    }

    private readonly record struct Line(DemandOfferItem Offer, ChargeDefinition Charge, long Stock);
}
