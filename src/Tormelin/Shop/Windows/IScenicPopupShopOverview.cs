namespace Tormelin;

public interface IScenicPopupShopOverview : IScenicPopupShop
{
    void LoadCategoryDefinitions(IReadOnlyCollection<CategoryDefinition> categories);
}
