using System.Collections;
using Common.Collection;

namespace Vorn.Model;

/// <summary>
/// A set of items held by another item, which announces its changes. It is stored as ids; they are looked up on first
/// use, when the whole world is loaded. Changed, like all of the world, only behind the player's gate.
/// </summary>
public sealed class ItemCollection<T>(RootItem parentItem) : IReadOnlyCollection<T>
    where T : RootItem
{
    private static readonly EnhancedHashSet<T> none = new(1);

    private EnhancedHashSet<T>? innerCollection;
    private uint[]? storedIds;

    public int Count => Items.Count;

    public T? First
    {
        get
        {
            foreach (var item in this)
                return item;
            return null;
        }
    }

    /// <summary>The stored form; an empty set is stored as nothing.</summary>
    public uint[]? Ids
    {
        get => storedIds ?? (Count == 0 ? null : [.. this.Select(item => item.Id)]);
        set => storedIds = value is { Length: > 0 } ? value : null;
    }

    private EnhancedHashSet<T> Items
    {
        get
        {
            if (storedIds is not null && parentItem.Manager is not null)
                Load(parentItem.Manager);
            return innerCollection ?? none;
        }
    }

    public T? this[uint id]
    {
        get
        {
            foreach (var item in this)
            {
                if (item.Id == id)
                    return item;
            }

            return null;
        }
    }

    public EnhancedHashSet<T>.Enumerator GetEnumerator() => Items.GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public bool Contains(T item) => Items.Contains(item);

    /// <summary>False when the item is held already; then nothing is announced.</summary>
    public bool TryAdd(T item)
    {
        if (Items.Contains(item))
            return false;

        (innerCollection ??= []).Add(item);
        Announce();
        return true;
    }

    public bool Remove(T item)
    {
        if (!Items.Remove(item))
            return false;

        Announce();
        return true;
    }

    private void Load(ItemManager manager)
    {
        uint[] ids = storedIds!;
        storedIds = null;
        innerCollection ??= new(ids.Length);
        foreach (uint id in ids)
        {
            if (manager.Roots[id] is T item)
                innerCollection.Add(item);
        }
    }

    private void Announce() => parentItem.Manager?.Notify(
        ItemManager.Event.UpdatedValue, parentItem.Types, parentItem, Property.None, null);
}
