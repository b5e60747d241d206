namespace Tormelin;

public interface IScenicPopupShopOfferItem : IScenicPopupShop
{
    void LoadOfferItem(OfferItem offerItem);
}
