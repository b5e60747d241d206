namespace Tormelin;

/// <summary>Drives the window with a shop's categories.</summary>
public sealed class ScenicPopupShopOverviewViewComponent(ScenicShopMediator mediator, string asset, InherenceDefinition shopDefinition)
    : ScenicPopupShopViewComponentBase(mediator, asset), IScenicPopupShopOverview
{
    public void LoadCategoryDefinitions(IReadOnlyCollection<CategoryDefinition> categories) => LoadOnce(() =>
    {
        var overview = Window.GetProcessor<IScenicShopOverviewProcessor>();
        overview.SetShop(shopDefinition);
        overview.SetCategories(categories);
    });
}
