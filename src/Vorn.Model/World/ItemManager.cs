using System.Runtime.InteropServices;

namespace Vorn.Model;

/// <summary>
/// The player's world. The rules change it through the player proxy, which decides when changes become visible.
/// Identity is equality: there is one manager for each world.
/// </summary>
public sealed partial class ItemManager : ManagerBase<IItemGroupCollection>
{
    private readonly Lock callbackLock = new();
    private readonly Dictionary<Type, Action<RootItem>> removeCallback = [];
    private Action<Event, NotifyEventArgs>? eventCallback;
    private long changeCount;
    private long currentTick;

    public ItemManager(DefinitionManager definitionManager)
    {
        ArgumentNullException.ThrowIfNull(definitionManager);
        Definitions = definitionManager;
        foreach (var entity in EntityClass.All)
        {
            if (entity.CreateItemGroup is { } create)
                AddGroup(create(this));
        }
    }

    /// <summary>How long the items of a group last.</summary>
    public enum PersistenceType
    {
        NotPersistent = 0,

        /// <summary>Saved; gone when removed.</summary>
        Removable = 1,

        /// <summary>Saved; lives on in an archive when it leaves the game.</summary>
        Archivable = 2,

        /// <summary>Saved; there is at most one for each definition.</summary>
        UniqueRemovable = 3,

        /// <summary>The group of all items, which saves none itself.</summary>
        Root = 4,
    }

    public enum Scope
    {
        /// <summary>Outside the world, in no group.</summary>
        Memory = -1,
        Permanent = 0,

        /// <summary>Until the game ends.</summary>
        Session = 9,
    }

    public enum Event
    {
        UpdatedValue = 0,
        AddEntry = 1,
        RemovedEntry = 2,
        ArchivedEntry = 3,
    }

    public DefinitionManager Definitions { get; }

    /// <summary>The game clock in ticks since the year 1, UTC. It stands still within a frame.</summary>
    public long CurrentTick
    {
        get => Volatile.Read(ref currentTick);
        internal set => Volatile.Write(ref currentTick, value);
    }

    /// <summary>Grows with every change of the world, so that a cached result can tell whether it is stale.</summary>
    internal long ChangeCount => Volatile.Read(ref changeCount);

    /// <summary>Callbacks run one at a time, in the order of registration, before the changing setter returns.</summary>
    public void RegisterEventCallback(Action<Event, NotifyEventArgs> callback)
    {
        lock (callbackLock)
            eventCallback += callback;
    }

    public void UnregisterEventCallback(Action<Event, NotifyEventArgs> callback)
    {
        lock (callbackLock)
            eventCallback -= callback;
    }

    public void Notify(Event eventType, Type type, RootItem item, Property property, object? value)
    {
        lock (callbackLock)
        {
            HasChanged();
            eventCallback?.Invoke(eventType, new(type, item, property, value));
        }
    }

    /// <summary>Announces a change under each class, in order.</summary>
    public void Notify(Event eventType, ImmutableArray<Type> types, RootItem item, Property property, object? value)
    {
        foreach (var type in types)
            Notify(eventType, type, item, property, value);
    }

    /// <summary>The callback runs when an item leaves the group of the class.</summary>
    public void RegisterRemoveCallback(Type type, Action<RootItem> callback) =>
        CollectionsMarshal.GetValueRefOrAddDefault(removeCallback, type, out _) += callback;

    /// <summary>Empties the world before another one is loaded. Ids once used stay used.</summary>
    public void ResetGroups()
    {
        foreach (var group in Groups)
            group.Reset();
    }

    /// <summary>The stock of a resource, or the number of items of another definition.</summary>
    public long GetDefinitionTotalStockAmount(
        RootDefinition? definition, bool includeArchive, Func<RootItem, bool>? whereCondition = null)
    {
        if (definition is null)
            return 0;
        if (definition is ResourceDefinition resource)
            return Resources.GetStock(resource);

        var items = Roots.GetEntriesByDefinition(definition.Id, includeArchive);
        return whereCondition is null ? items.Length : items.Count(whereCondition);
    }

    internal void HasChanged() => Interlocked.Increment(ref changeCount);

#pragma warning disable CA1711 // a plain value, so that a change allocates nothing for each class that hears of it
    /// <summary>One change, announced under one class; the value is that of the member after the change.</summary>
    public readonly record struct NotifyEventArgs(Type Type, RootItem SourceItem, Property Property, object? Value);
#pragma warning restore CA1711
}
