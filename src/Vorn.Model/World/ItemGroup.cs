/*
 * Stores items by id and feeds the views that readers enumerate. Add, TryToArchive and TryToRemove
 * change the dictionaries at once under SyncRoot, then queue the change in the combined view and
 * in the view of the item's definition. SetDirty commits the touched views, and their next read
 * builds new lists. The manager is told of changes only after the lock is released.
 */
using System.Collections;
using System.Collections.Concurrent;
using Common.Logging;
using static Vorn.Model.ItemManager;

namespace Vorn.Model;

/// <summary>
/// The items of a class and of its subclasses. Two views of them: look-ups by id see every change at once;
/// enumerations, the first entry and the lists by definition are immutable pictures of the last commit.
/// </summary>
public class ItemGroup<T>(ItemManager manager, uint groupId) : IItemGroupCollection, IEnumerable<T>
    where T : RootItem
{
    /// <summary>
    /// Archived items by id, apart from the live ones in EntryList; archiving moves an item from
    /// there to here.
    /// </summary>
    private readonly Dictionary<uint, T> archiveList = [];
    /// <summary>
    /// Concurrent because the look-ups by definition read it without taking SyncRoot.
    /// </summary>
    private readonly ConcurrentDictionary<uint, ItemGroupView<T>> byDefinition = [];
    /// <summary>
    /// The views with changes that wait for SetDirty, so that a commit need not visit every
    /// definition.
    /// </summary>
    private readonly List<ItemGroupView<T>> touched = [];
    private ItemGroupView<T>? combined;

    public uint Id => groupId;

    /// <summary>Live items, uncommitted ones included.</summary>
    public int Count => EntryList.Count;

    public Type EntityType => typeof(T);

    /// <summary>
    /// Taken from the class; Add and TryToArchive ask the item itself instead.
    /// </summary>
    public PersistenceType Persistence => EntityClass.Of(typeof(T)).Persistence;

    public T? First => Combined.First;

    private ItemGroupView<T> Combined => combined ??= new(SyncRoot);

    protected ItemManager Manager => manager;

    /// <summary>Guards the group and all its views.</summary>
    protected Lock SyncRoot { get; } = new();

    protected Dictionary<uint, T> EntryList { get; } = [];

    /// <summary>The live item with the id, else the archived one.</summary>
    public T? this[uint itemId]
    {
        get
        {
            lock (SyncRoot)
                return EntryList.GetValueOrDefault(itemId) ?? archiveList.GetValueOrDefault(itemId);
        }
    }

    public bool Exists(uint itemId) => this[itemId] is not null;

    public ImmutableArray<T> GetSnapshot() => Combined.EntriesWithoutArchived;

    /// <summary>Archived items come first.</summary>
    public ImmutableArray<T> GetSnapshotWithArchive() => Combined.EntriesWithArchived;

    public ImmutableArray<T>.Enumerator GetEnumerator() => GetSnapshot().GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => ((IEnumerable<T>)GetSnapshot()).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => ((IEnumerable)GetSnapshot()).GetEnumerator();

    public T? GetEntryByDefinition(RootDefinition definition) => GetEntryByDefinition(definition.Id);

    /// <summary>
    /// Null when no item of the definition was ever queued, or when its view has no live item.
    /// </summary>
    public T? GetEntryByDefinition(uint definitionId) => byDefinition.GetValueOrDefault(definitionId)?.First;

    public ImmutableArray<T> GetEntriesByDefinition(RootDefinition definition, bool includeArchive) =>
        GetEntriesByDefinition(definition.Id, includeArchive);

    /// <summary>
    /// An unknown definition gives an empty array, not a default one, so callers can enumerate the
    /// result unchecked.
    /// </summary>
    public ImmutableArray<T> GetEntriesByDefinition(uint definitionId, bool includeArchive) =>
        byDefinition.TryGetValue(definitionId, out var view) ? includeArchive ? view.EntriesWithArchived : view.EntriesWithoutArchived : [];

    public void Add(RootItem item)
    {
        var entity = (T)item;
        // Happens before the item is stored, and so also for an item that is then turned down.
        manager.RegisterId(entity.Id);
        var stored = entity.Persistence == PersistenceType.UniqueRemovable ? AddUniqueItem(entity) : AddDefaultItem(entity);
        // Another item or null means that this one was turned down or only replaced an entry with
        // its id; the views then have nothing to add.
        if (ReferenceEquals(stored, entity))
            Queue(entity, ItemGroupChange.Added);
    }

    public bool TryToArchive(uint id)
    {
        T? item;
        lock (SyncRoot)
        {
            // Only a live item can be archived, so a second call for the same id gives false.
            if (!EntryList.TryGetValue(id, out item) || item.Persistence != PersistenceType.Archivable)
                return false;
            if (!archiveList.TryAdd(id, item))
            {
                Log.Severe("ItemManager", "Failed TryToArchive {0} {1}", id, typeof(T));
                return false;
            }

            EntryList.Remove(id);
        }

        // The views take no list entry for this change: on refresh they sort items by
        // IsArchived(), so the item must report itself archived by then.
        Queue(item, ItemGroupChange.Archived);
        return true;
    }

    public bool TryToRemove(uint id)
    {
        T? item;
        lock (SyncRoot)
        {
            // Both dictionaries are cleared of the id, so removal works for live and archived
            // items alike.
            EntryList.Remove(id, out var live);
            archiveList.Remove(id, out var archived);
            item = archived ?? live;
        }

        if (item is null)
            return false;

        Queue(item, ItemGroupChange.Removed);
        return true;
    }

    /// <summary>
    /// Takes only items of exactly this class with permanent scope; an item of a subclass is left
    /// out here.
    /// </summary>
    public List<RootItem> GetStrictStoreList() => [.. GetAllEntries(true).Where(item => item.Scope == Scope.Permanent)];

    public IEnumerable<RootItem> GetAllEntries(bool strict) =>
        strict ? GetSnapshotWithArchive().Where(item => item.GetType() == typeof(T)) : GetSnapshotWithArchive();

    public void SetDirty()
    {
        lock (SyncRoot)
        {
            if (touched.Count == 0)
                return;

            // Committing only marks a view as due. The lists are built by the next reader, so
            // views that nobody reads cost little.
            foreach (var view in touched)
                view.Commit();
            touched.Clear();
        }

        manager.HasChanged();
    }

    public void Reset()
    {
        lock (SyncRoot)
        {
            EntryList.Clear();
            archiveList.Clear();
            // Dropping the views also drops their queued changes. Arrays handed out earlier keep
            // their content.
            byDefinition.Clear();
            touched.Clear();
            combined = null;
        }

        manager.HasChanged();
    }

    public override string ToString() => $"{typeof(T).Name} group {Id} with {Count} items";

    /// <summary>Gives the item that holds the place of its definition afterwards.</summary>
    protected virtual T AddUniqueItem(T item)
    {
        lock (SyncRoot)
        {
            // The first holder of a definition stays: if item 3 holds definition 7, adding item 9
            // of definition 7 gives back item 3, and Add queues nothing.
            foreach (var entry in EntryList.Values)
            {
                if (entry.DefinitionId == item.DefinitionId)
                    return entry;
            }

            EntryList.Add(item.Id, item);
            return item;
        }
    }

    private T? AddDefaultItem(T item)
    {
        // An archived item of a kind that cannot be archived is not stored at all.
        if (item.IsArchived() && item.Persistence != PersistenceType.Archivable)
            return null;

        lock (SyncRoot)
        {
            // The item's own state picks the dictionary, so items that are already archived go
            // straight to the archive.
            var list = item.IsArchived() ? archiveList : EntryList;
            if (list.TryAdd(item.Id, item))
                return item;

            list[item.Id] = item; // the views hold its equal already
            return null;
        }
    }

    private void Queue(T item, ItemGroupChange change)
    {
        lock (SyncRoot)
        {
            // An item with definition id 0 has no definition to be found by and appears in the
            // combined view alone.
            if (item.DefinitionId != 0)
                Queue(byDefinition.GetOrAdd(item.DefinitionId, _ => new(SyncRoot)), item, change);
            Queue(Combined, item, change);
        }

        manager.HasChanged();
    }

    private void Queue(ItemGroupView<T> view, T item, ItemGroupChange change)
    {
        // Queue gives true only when the view was clean, so a view enters the list once however
        // many changes follow before the commit.
        if (view.Queue(item, change))
            touched.Add(view);
    }
}
