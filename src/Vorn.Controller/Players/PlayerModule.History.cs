namespace Vorn.Controller;

public sealed partial class PlayerModule
{
    /// <summary>
    /// Every harvested plant leaves itself and its patch to the archive, some thousands in a year. Where the content asks
    /// only for sums, one object of a kind keeps those of all.
    /// </summary>
    private void FoldHistory()
    {
        var lent = World.Rewards.GetSnapshot().Select(record => record.GainedItemId).ToHashSet();
        var past = World.TileObjects.GetSnapshotWithArchive()
            .Where(item => !item.IsReferencedByAnyTileObject() && !lent.Contains(item.Id))
            .GroupBy(item => item.Definition)
            .Where(items => !World.Definitions.Requirements.Entries.Any(condition => condition.CountsItemsOf(items.Key)));
        foreach (var items in past)
        {
            foreach (var item in items.Skip(1))
            {
                items.First().AddCounters(item);
                Forget(item);
            }
        }

        // A save between the sums and the removal would count twice.
        PlayerProxy.Commit();
    }

    private void Forget(TileObjectItem item)
    {
        foreach (var successor in item.FloatingUpgradedTo)
            successor.UpgradeFromItems.Remove(item);
        foreach (var predecessor in item.UpgradeFromItems)
            predecessor.FloatingUpgradedTo.Remove(item);
        PlayerProxy.Remove(item);
    }
}
