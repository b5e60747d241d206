namespace Tormelin;

/// <summary>A cell or tab for one category: its symbols, "name", "description" and what it requires.</summary>
public sealed class DialogueShopCategoryContainer : DialogueBase, ICategoryContent
{
    public CategoryDefinition? CategoryDefinition { get; private set; }

    public void SetText(CategoryDefinition category)
    {
        CategoryDefinition = category;
        ShowDefinition(category);
        I18nPlaceholders["name"] = category.LocalizationTag.ToI18nPlaceholder();
        I18nPlaceholders["description"] = $"{category.LocalizationTag}_description".ToI18nPlaceholder();
        I18nPlaceholders.AddRange(GetPlaceholdersFromRequirements(category));
    }

    /// <summary>What a click on the cell's first button is about.</summary>
    public void SetEvent(object? parameter) => Object.GetBelow<ButtonCustomEvent>(inactive: true)?.ObjectParameter = parameter;

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        HandlePreloadComplete();
        HandleLoadComplete();
    }
}
