namespace Tormelin;

/// <summary>The content of a window that shows the categories of a shop.</summary>
public interface IScenicShopOverviewProcessor
{
    void SetShop(InherenceDefinition shop);

    void SetCategories(IEnumerable<CategoryDefinition> categories);
}
