namespace Tormelin;

/// <summary>
/// The categories of a shop, "name", as cells of the grid "category_grid". The <see cref="DialogueShopCategoryFilterDefault"/>
/// beside it chooses their templates from the grid's <see cref="UIBlueprint"/>.
/// </summary>
public sealed class DialogueShopOverview : DialogueBase, IScenicShopOverviewProcessor
{
    private const string GridName = "category_grid";

    private CategoryDefinition[] categories = [];
    private InherenceDefinition? shopDefinition;
    private UIRepositionGrid? categoryGrid;

    public void SetShop(InherenceDefinition shop) => shopDefinition = shop;

    public void SetCategories(IEnumerable<CategoryDefinition> categories) => this.categories = [.. categories];

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        var shop = shopDefinition ?? throw new InvalidOperationException($"{this} was given no shop.");
        I18nPlaceholders["name"] = shop.LocalizationTag.ToI18nPlaceholder();
        categoryGrid ??= Object.GetAllBelow<UIRepositionGrid>(inactive: true).First(grid => grid.Object.Name == GridName);
        var templates = categoryGrid.Object.Get<UIBlueprint>()!;
        ScenicUIHelper.HideBlueprints(templates.Blueprints);
        var tags = GetProcessor<DialogueShopCategoryFilterDefault>().FilterCategories(categories, shop, facade.ItemManager);
        foreach (var (index, (category, tag)) in tags.Index())
        {
            var item = ScenicUIHelper.CreateChild(categoryGrid.Object, templates.GetBlueprint(tag));
            item.Name = $"{index + 1:000}";
            if (item.Get<DialogueShopCategoryContainer>() is not { } cell)
                continue;

            cell.SetText(category);
            cell.SetEvent(category);
            PendingLoadContent.Add(cell);
        }

        categoryGrid.Reposition();
        HandlePreloadComplete();
        LoadContent();
    }

    public override void Unload()
    {
        base.Unload();
        categoryGrid?.DestroyChildren();
    }

    protected override void OnContentLoaded()
    {
        base.OnContentLoaded();
        HandleLoadComplete();
    }
}
