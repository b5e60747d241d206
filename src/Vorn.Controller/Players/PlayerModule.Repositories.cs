namespace Vorn.Controller;

public sealed partial class PlayerModule
{
    private void SwitchRepository(PlayerSwitchRepositoryNotification request)
    {
        ArgumentNullException.ThrowIfNull(request.Item, "rootItem");
        ArgumentNullException.ThrowIfNull(request.Target, "targetItem");
        RemoveFromRepositories(request.Item);
        request.Target.PersistentStock.TryAdd(request.Item);
        Finish(ProgressScoreWeight.Low, request.Silent);
    }

    private void RemoveFromRepositories(PlayerRemoveFromRepositoriesNotification request)
    {
        RemoveFromRepositories(request.Item);
        Finish(ProgressScoreWeight.Low, request.Silent);
    }

    private void RemoveFromRepositories(RootItem item)
    {
        foreach (var repository in World.Repositories)
            repository.PersistentStock.Remove(item);
    }

    private void SetupRepositories(PlayerSetupRepositoriesNotification request)
    {
        foreach (var item in World.Roots)
            TryAddToFloatingStocks(item);
    }

    private void TryAddToFloatingStocks(RootItem item)
    {
        foreach (var definition in item.Definition?.RepositoryDefinitions ?? [])
        {
            foreach (var repository in World.Repositories.GetEntriesByDefinition(definition, false))
                repository.FloatingStock.TryAdd(item);
        }
    }

    private void SetupUpgradeReferences(PlayerSetupTileObjectsNotification request)
    {
        foreach (var successor in World.TileObjects.GetSnapshotWithArchive())
        {
            foreach (var replaced in successor.UpgradeFromItems)
                replaced.FloatingUpgradedTo.TryAdd(successor);
        }

        FoldHistory();
        ShortenWaits();
    }
}
