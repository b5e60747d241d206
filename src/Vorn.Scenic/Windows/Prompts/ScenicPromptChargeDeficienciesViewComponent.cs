/*
 * Picks out the offer's invoices marked as deficiency and hands them to the window once it has
 * arrived.
 */
namespace Vorn.Scenic;

/// <summary>Tells the player what he lacks for an offer.</summary>
public sealed class ScenicPromptChargeDeficienciesViewComponent(
    ScenicViewProxy facade, string asset, string iconAsset, OfferItem offerItem, Action<object?, ViewEventArguments>? callback = null)
    : ScenicPromptSimpleViewComponent(facade, asset, iconAsset, callback: callback)
{
    protected override void OnLoadComplete()
    {
        // Set before the base call, so the charges are in place when the content starts to load.
        Window.GetProcessor<IScenicPromptChargeDeficienciesProcessor>()
            .SetChargeDeficiencies([.. offerItem.Invoices.Where(invoice => invoice.IsDeficiency)]);
        base.OnLoadComplete();
    }
}
