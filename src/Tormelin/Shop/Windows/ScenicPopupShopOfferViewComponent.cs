namespace Tormelin;

/// <summary>Drives the window of one offer.</summary>
public sealed class ScenicPopupShopOfferViewComponent(ScenicShopMediator mediator, string asset)
    : ScenicPopupShopViewComponentBase(mediator, asset), IScenicPopupShopOfferItem
{
    public void LoadOfferItem(OfferItem offerItem) =>
        LoadOnce(() => Window.GetProcessor<IScenicPromptOfferProcessor>().SetOffer(offerItem, null));
}
