using Common.Collection;

namespace Vorn.Model;

public class RepositoryItem : RootItem
{
    public RepositoryItem()
    {
        PersistentStock = new(this);
        FloatingStock = new(this);
    }

    /// <summary>Items that were put here, saved with the repository.</summary>
    public ItemCollection<RootItem> PersistentStock { get; }

    /// <summary>Items that belong here by their definition; gathered anew in every run.</summary>
    public ItemCollection<RootItem> FloatingStock { get; }

    public new RepositoryDefinition Definition => (RepositoryDefinition)base.Definition!;

    [Property("P36")]
    public uint[]? PersistentStockIds { get => PersistentStock.Ids; set => PersistentStock.Ids = value; }

    /// <summary>An item in both stocks is listed twice.</summary>
    public ReadOnlyUnionEnumerable<RootItem> GetCompleteStock() => new(PersistentStock, FloatingStock);

    public bool HasInStock(RootItem? item) =>
        item is not null && (PersistentStock.Contains(item) || FloatingStock.Contains(item));
}
