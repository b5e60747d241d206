namespace Vorn.Scenic;

/// <summary>Asks about an offer, such as a citizen's wish or a purchase.</summary>
/// <param name="owner">The thing that has the offer, if any.</param>
public class ScenicPromptOfferItemViewComponent(
    ScenicViewProxy facade,
    string asset,
    OfferItem offerItem,
    string iconAsset = "",
    Action<object?, ViewEventArguments>? callback = null,
    RootItem? owner = null)
    : ScenicPromptSimpleViewComponent(facade, asset, iconAsset, callback: callback)
{
    protected override void OnLoadComplete()
    {
        Window.GetProcessor<IScenicPromptOfferProcessor>().SetOffer(offerItem, owner);
        base.OnLoadComplete();
    }
}
