using static Vorn.Model.ItemManager;

namespace Vorn.Model;

public interface IItemGroupCollection : IGroup
{
    PersistenceType Persistence { get; }

    void Add(RootItem item);

    /// <summary>False when there is nothing to archive.</summary>
    bool TryToArchive(uint id);

    bool TryToRemove(uint id);

    /// <summary>What this group saves: its own class alone, archived items first.</summary>
    List<RootItem> GetStrictStoreList();

    /// <summary>The committed items, archived ones first; <paramref name="strict"/> leaves out subclasses.</summary>
    IEnumerable<RootItem> GetAllEntries(bool strict);

    /// <summary>Lets the views show what has changed.</summary>
    void SetDirty();

    void Reset();
}
