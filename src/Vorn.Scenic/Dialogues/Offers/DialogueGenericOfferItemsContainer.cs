namespace Vorn.Scenic;

/// <summary>A list with one row for each line of the prices of some offers.</summary>
public sealed class DialogueGenericOfferItemsContainer : DialogueBase, IScenicCustomOfferItemsProcessor, IScenicGeneralOfferItemsProcessor
{
    /// <summary>A <see cref="DialogueChargeInvoiceContainer"/>.</summary>
    public SceneObject? ItemBlueprint;

    public UIRepositionGrid? ItemsGrid;

    /// <summary>Other offers are left out. Empty lets all in.</summary>
    public Family[] OfferFamiliesFilter = [];

    private readonly List<DialogueBase> dialogueInstances = [];
    private IEnumerable<OfferItem>? offerItems, invoiceOfferItems;

    public void SetGeneralOfferItems(IEnumerable<OfferItem>? offerItems) => this.offerItems = offerItems;

    public void SetCustomOfferItems(IEnumerable<OfferItem>? offerItems) => invoiceOfferItems = offerItems;

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        ScenicUIHelper.HideBlueprints(ItemBlueprint);
        UpdateRows(areNew: PendingLoadContent.Add);
        HandlePreloadComplete();
        LoadContent();
    }

    public override void Refresh()
    {
        UpdateRows(areNew: row => row.Load(Facade));
        base.Refresh();
    }

    public override void Unload()
    {
        base.Unload();
        (offerItems, invoiceOfferItems) = (null, null);
        dialogueInstances.Clear();
        ItemsGrid?.DestroyChildren();
    }

    protected override void OnContentLoaded()
    {
        HandleLoadComplete();
        base.OnContentLoaded();
    }

    /// <summary>Rows are used again in their order; those that are left over are only hidden.</summary>
    private void UpdateRows(Action<DialogueBase> areNew)
    {
        if (ItemsGrid is not { } grid || ItemBlueprint == null)
            return;

        int count = 0;
        foreach (var invoice in (offerItems ?? []).Where(IsListed).SelectMany(offer => offer.Invoices))
        {
            bool isNew = count == dialogueInstances.Count;
            if (isNew)
                dialogueInstances.Add(CreateRow(grid, ItemBlueprint, count));
            var row = dialogueInstances[count++];
            row.GetProcessor<IScenicChargeInvoiceProcessor>().SetChargeInvoice(invoice);
            row.GetProcessor<IScenicCustomOfferItemsProcessor>().SetCustomOfferItems(invoiceOfferItems);
            if (isNew)
                areNew(row);
            else
                row.Refresh();
            row.Object.SetActive(true);
        }

        foreach (var row in dialogueInstances.Skip(count))
            row.Object.SetActive(false);
        grid.Reposition();
    }

    private static DialogueBase CreateRow(UIRepositionGrid grid, SceneObject template, int index)
    {
        var row = ScenicUIHelper.CreateChild(grid.Object, template);
        row.Name = $"{index:000}";
        row.Get<DialogueChargeInvoiceContainer>()?.Joint?.SetActive(index > 0);
        return row.Get<DialogueBase>()
            ?? throw new InvalidOperationException($"{template}: a row of prices needs a {nameof(DialogueChargeInvoiceContainer)}.");
    }

    private bool IsListed(OfferItem? offer) =>
        offer != null && (OfferFamiliesFilter.Length == 0 || OfferFamiliesFilter.Contains(offer.Definition.Family));
}
