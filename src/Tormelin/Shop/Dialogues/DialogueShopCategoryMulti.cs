namespace Tormelin;

/// <summary>A shelf with a tab for each sub-category, as far as there are tabs.</summary>
public sealed class DialogueShopCategoryMulti : DialogueShopCategoryBase
{
    /// <summary>The tabs that can be clicked, each a <see cref="DialogueShopCategoryContainer"/>.</summary>
    public SceneObject[] SubCategoriesButtons = [];

    /// <summary>The same tabs as they look when they are open.</summary>
    public SceneObject[] SubCategoriesLabels = [];

    private CategoryDefinition? mainCategory;

    protected override CategoryDefinition? MainCategory => mainCategory;

    public override void SetOfferCategories(IReadOnlyCollection<CategoryDefinition> categories, IReadOnlyCollection<OfferItem> offerItems)
    {
        mainCategory = categories.FirstOrDefault(category => category.HasChildren());
        base.SetOfferCategories([.. categories.Where(category => !category.HasChildren())], offerItems);
    }

    public override void SetActiveCategory(CategoryDefinition? category)
    {
        base.SetActiveCategory(CategoryDefinitions.Contains(category!) ? category : CategoryDefinitions.FirstOrDefault());
        for (int i = 0; i < SubCategoriesButtons.Length; i++)
        {
            var own = CategoryDefinitions.ElementAtOrDefault(i);
            ScenicUIHelper.SetActive(SubCategoriesButtons[i], own != null && own != ActiveCategory);
            ScenicUIHelper.SetActive(SubCategoriesLabels[i], own != null && own == ActiveCategory);
        }
    }

    /// <summary>Opens the tab that is being clicked.</summary>
    public void OnSelectCategory()
    {
        if (CategoryDefinitions.ElementAtOrDefault(Array.IndexOf(SubCategoriesButtons, UiButton.Current?.Object)) is { } category)
            ChangeCategory(category);
    }

    protected override void OnCreate()
    {
        foreach (var tab in SubCategoriesButtons)
            tab.Get<UiButton>()?.Clicked.Add(OnSelectCategory);
    }

    protected override void PrepareTabs()
    {
        foreach (var (category, tab) in CategoryDefinitions.Zip(SubCategoriesButtons).Concat(CategoryDefinitions.Zip(SubCategoriesLabels)))
        {
            if (tab.Get<DialogueShopCategoryContainer>() is not { } container)
                continue;

            container.SetText(category);
            PendingLoadContent.Add(container);
        }
    }
}
