namespace Vorn.Model;

public sealed partial class ItemManager
{
    private static uint lastMemoryId;

    /// <summary>An item that lives outside the world; nothing is announced or saved.</summary>
    public static T? CreateMemory<T>(EntityDefinitionBase definition)
        where T : RootItem
    {
        ArgumentNullException.ThrowIfNull(definition);
        if (CreateInstance(definition) is not { } created)
            return null;

        var item = (T)created;
        item.DefinitionId = definition.Id;
        item.Id = Interlocked.Increment(ref lastMemoryId);
        item.Scope = Scope.Memory;
        item.SetDefinition(definition);
        return item;
    }

    /// <summary>An item without a definition.</summary>
    public T? Create<T>()
        where T : RootItem => Enter(EntityClass.Of(typeof(T)).CreateItem?.Invoke() as T, 0);

    /// <summary>Nothing is created when the definition makes items of another class.</summary>
    public T? Create<T>(EntityDefinitionBase definition)
        where T : RootItem
    {
        ArgumentNullException.ThrowIfNull(definition);
        if (!definition.CanInstantiate)
        {
            throw new InvalidOperationException(
                $"Given definition type({definition.GetType()}) cannot be created as item.");
        }

        return Enter(CreateInstance(definition) as T, definition.Id);
    }

    /// <summary>Sees the world as last committed: an item created since then is not found.</summary>
    public T? GetOrCreate<T>(EntityDefinitionBase definition)
        where T : RootItem
    {
        ArgumentNullException.ThrowIfNull(definition);
        return Roots.GetEntryByDefinition(definition.Id) as T ?? Create<T>(definition);
    }

    /// <summary>The copy gets an id of its own, but shares the collections of its source.</summary>
    public T Clone<T>(T source)
        where T : RootItem
    {
        var copy = (T)source.Clone();
        SetupItem(copy, source.DefinitionId);
        Notify(Event.AddEntry, copy.Types, copy, Property.None, null);
        return copy;
    }

    public void SetupItem(RootItem item, uint definitionId)
    {
        item.DefinitionId = definitionId;
        item.Id = GetNextId(definitionId);
        item.SetManager(this);
    }

    /// <summary>Fills stored members from a text, without announcing it; the item's ids stay.</summary>
    public void MergeWithJson(EntityItemBase item, string jsonContent)
    {
        ArgumentNullException.ThrowIfNull(item);
        JsonMapper.MergeObject(jsonContent, item);
        HasChanged();
    }

    /// <summary>Moves the items into the archives of their groups; the caller has stamped them before.</summary>
    public void Archive(params ReadOnlySpan<RootItem> items)
    {
        foreach (var item in items)
        {
            foreach (var group in Groups)
            {
                if (group.TryToArchive(item.Id))
                    Notify(Event.ArchivedEntry, group.EntityType, item, Property.None, null);
            }
        }
    }

    public void Remove(params ReadOnlySpan<RootItem> items)
    {
        foreach (var item in items)
        {
            foreach (var group in Groups)
            {
                if (!group.TryToRemove(item.Id))
                    continue;
                removeCallback.GetValueOrDefault(group.EntityType)?.Invoke(item);
                Notify(Event.RemovedEntry, group.EntityType, item, Property.None, null);
            }
        }
    }

    private static RootItem? CreateInstance(EntityDefinitionBase definition) =>
        definition.ItemType is { } itemType ? EntityClass.Of(itemType).CreateItem?.Invoke() : null;

    private T? Enter<T>(T? item, uint definitionId)
        where T : RootItem
    {
        if (item is null)
            return null;
        if (item.Persistence == PersistenceType.Root)
            throw new InvalidOperationException("Cannot create item of root type!");

        SetupItem(item, definitionId);
        item.Scope = item.Persistence == PersistenceType.NotPersistent ? Scope.Session : Scope.Permanent;
        Notify(Event.AddEntry, item.Types, item, Property.None, null);
        return item;
    }
}
