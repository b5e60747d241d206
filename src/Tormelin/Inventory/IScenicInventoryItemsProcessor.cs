namespace Tormelin;

/// <summary>The content of a window that shows stores, one at a time.</summary>
public interface IScenicInventoryItemsProcessor
{
    void AddInventoryItems(IEnumerable<RepositoryItem> repositories);

    /// <summary>Tabs and cards stay as they are until the next load.</summary>
    void RemoveInventoryItems(IEnumerable<RepositoryItem> repositories);

    void SetActiveInventory(RepositoryItem repository);
}
