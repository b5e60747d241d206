/*
 * Gathers the recipes and the upgrades of a workshop and hands them to its window, sorted by
 * family. It also answers the window's own events: choosing an item changes the selection, and an
 * open event brings up a further window for the same workshop.
 */
namespace Tormelin;

/// <summary>The window of a workshop that waits for an order.</summary>
public sealed class ScenicPopupTileObjectIdleCraftingViewComponent(
    ScenicPopupTileObjectMediator mediator, string asset, TileObjectItem item) : ScenicPopupTileObjectComponentBase(mediator, asset, item)
{
    /// <summary>
    /// Recipes and upgrades are delivered apart, so with both kinds present the base class waits
    /// for two answers.
    /// </summary>
    protected override IEnumerable<OfferDefinition> RequestOffers() =>
        ((HarvestBuildingItem)Item).GetHarvestOffersWithChildren(Family.OfferProduce).Values.SelectMany(offers => offers)
            .Concat(Item.Definition.GetOwningOffersByFamily(Family.OfferConstruct));

    protected override void SetOffers(ScenicWindowElement window)
    {
        window.GetProcessor<IScenicUpgradeOfferItemsProcessor>().SetUpgradeOfferItems(GetOffers(Family.OfferConstruct));
        window.GetProcessor<IScenicProduceOfferItemsProcessor>().SetProduceOfferItems(GetOffers(Family.OfferProduce));
        window.GetProcessor<IScenicCustomOfferItemsProcessor>().SetCustomOfferItems(InvoiceOfferItems);
        // Until the player chooses something else, the workshop's own definition is selected.
        window.GetProcessor<IScenicSelectedObjectsProcessor>().SetSelectedObjects([Item.Definition]);
    }

    protected override void HandleEventCallback(object sender, ViewEventArguments arguments)
    {
        if (arguments.Event == ViewEventAction.SelectItem)
        {
            Window.GetProcessor<IScenicSelectedObjectsProcessor>().SetSelectedObjects([arguments.ObjectParameter]);
            Refresh();
        }
        else if (arguments is { Event: ViewEventAction.Open, StringParameter: not "CurrencyInfo" }
            && ParentMediator.ViewComponents[^1] == this)
        {
            // Only the window opened last gets here, so one click does not open a window from each
            // of those below it. "CurrencyInfo" goes to the base method instead.
            ParentMediator.Open("idle_craft", arguments.StringParameter, Item, null);
        }
        else
        {
            base.HandleEventCallback(sender, arguments);
        }
    }
}
