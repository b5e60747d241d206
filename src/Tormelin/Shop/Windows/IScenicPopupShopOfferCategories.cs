namespace Tormelin;

public interface IScenicPopupShopOfferCategories : IScenicPopupShop
{
    void LoadCategory(CategoryDefinition? activeCategory, IReadOnlyCollection<CategoryDefinition> categories,
        IReadOnlyCollection<OfferItem> offerItems, IReadOnlyCollection<OfferDefinition>? highlightOffers);
}
