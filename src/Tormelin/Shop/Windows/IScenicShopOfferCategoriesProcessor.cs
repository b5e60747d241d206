namespace Tormelin;

/// <summary>The content of a window that shows the offers of one or more categories.</summary>
public interface IScenicShopOfferCategoriesProcessor
{
    /// <summary>The player has chosen another tab.</summary>
    event EventHandler? OnCategoryChanged;

    void SetOfferCategories(IReadOnlyCollection<CategoryDefinition> categories, IReadOnlyCollection<OfferItem> offerItems);

    void SetActiveCategory(CategoryDefinition? category);

    void SetHighlightOffers(IReadOnlyCollection<OfferDefinition>? offers);
}
