namespace Vorn.Model;

/// <summary>
/// The player's stocks. A resource that was booked a moment ago counts before it is committed; otherwise a second
/// booking would start another item beside it.
/// </summary>
public sealed class ResourceItemGroup(ItemManager manager, uint id) : ItemGroup<ResourceItem>(manager, id)
{
    public long GetStock(ResourceDefinition resourceDefinition) => GetStock(resourceDefinition.Id);

    public long GetStock(uint definitionId) => Find(definitionId)?.StockAmount ?? 0;

    /// <summary>Of the first resource with this asset; none if the content has no such resource.</summary>
    public long? FindStock(string asset) =>
        Manager.Definitions.Resources.Entries.FirstOrDefault(resource => resource.Asset == asset) is { } found ? GetStock(found) : null;

    public ResourceItem IncreaseStock(ResourceDefinition updateResourceDefinition, long amount)
    {
        if (amount < 0)
            throw new ArgumentException("Increasing requires a positive amount.");

        var item = FindOrCreate(updateResourceDefinition);
        Increase(item, amount);
        UpdateDependent(updateResourceDefinition);
        return item;
    }

    /// <summary>Takes more than there is when it has to, down to the resource's limit.</summary>
    public void DecreaseStock(ResourceDefinition updateResourceDefinition, long amount)
    {
        if (amount < 0)
            throw new ArgumentException("Decreasing requires a positive amount.");

        if (Find(updateResourceDefinition.Id) is { } item)
        {
            long stock = item.StockAmount;
            long taken = Math.Clamp(stock, 0, amount);
            long overdrawn = (long)Int128.Max((Int128)stock - amount, updateResourceDefinition.StockMinLimit);
            item.StockAmount = taken == amount ? stock - amount : Math.Min(stock, overdrawn);
            item.StockTotalDecreasedAmount += taken;
        }

        UpdateDependent(updateResourceDefinition);
    }

    /// <summary>Takes the amount from this item, whatever the limits.</summary>
    public void DecreaseStock(ResourceItem resourceItem, long amount)
    {
        resourceItem.StockAmount -= amount;
        UpdateDependent(resourceItem.Definition);
    }

    /// <summary>A second item of a resource, as an old save may hold, is added to the first.</summary>
    protected override ResourceItem AddUniqueItem(ResourceItem item)
    {
        var present = base.AddUniqueItem(item);
        if (!ReferenceEquals(present, item))
            Increase(present, item.StockAmount);
        return present;
    }

    private static void Increase(ResourceItem item, long amount)
    {
        long stock = item.StockAmount;
        long increased = (long)Int128.Min((Int128)stock + amount, item.Definition.StockMaxLimit);
        item.StockAmount = increased;
        item.StockPeakAmount = Math.Max(item.StockPeakAmount, increased);
        item.StockTotalIncreasedAmount += increased - stock;
    }

    private ResourceItem? Find(uint definitionId)
    {
        lock (SyncRoot)
        {
            foreach (var item in EntryList.Values)
            {
                if (item.DefinitionId == definitionId)
                    return item;
            }

            return null;
        }
    }

    private ResourceItem FindOrCreate(ResourceDefinition definition) =>
        Find(definition.Id) ?? Manager.Create<ResourceItem>(definition)!;

    private void UpdateDependent(ResourceDefinition updated)
    {
        foreach (var definition in Manager.Definitions.Resources.Entries)
        {
            if (definition.NumeratorResource == updated || definition.DenominatorResource == updated)
                UpdateRatio(FindOrCreate(definition));
        }
    }

    // In percent, and full when there is nothing to compare with.
    private void UpdateRatio(ResourceItem item)
    {
        long below = GetStock(item.Definition.DenominatorResourceId);
        long above = GetStock(item.Definition.NumeratorResourceId);
        long ratio = below < 1 ? 100 : (long)Math.Min(100, (double)above / below * 100);
        item.StockAmount = ratio;
        item.StockPeakAmount = Math.Max(item.StockPeakAmount, ratio);
    }
}
