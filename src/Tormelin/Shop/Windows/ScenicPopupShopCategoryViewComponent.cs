namespace Tormelin;

/// <summary>Drives a shelf of the shop. It has a way back only where another window of the shop lies below it.</summary>
public sealed class ScenicPopupShopCategoryViewComponent(ScenicShopMediator mediator, string asset)
    : ScenicPopupShopViewComponentBase(mediator, asset), IScenicPopupShopOfferCategories
{
    public void LoadCategory(CategoryDefinition? activeCategory, IReadOnlyCollection<CategoryDefinition> categories,
        IReadOnlyCollection<OfferItem> offerItems, IReadOnlyCollection<OfferDefinition>? highlightOffers) => LoadOnce(() =>
    {
        var shelf = Window.GetProcessor<IScenicShopOfferCategoriesProcessor>();
        shelf.SetOfferCategories(categories, offerItems);
        shelf.SetActiveCategory(activeCategory);
        shelf.SetHighlightOffers(activeCategory == null ? null : highlightOffers);
        foreach (var button in Window.Container!.Object.GetAllBelow<ButtonCustomEvent>(inactive: true))
        {
            if (button.OnClickEvent == ViewEventAction.Back)
                ScenicUIHelper.SetActive(button.Object, ParentMediator.IsStacked(this));
        }
    });
}
