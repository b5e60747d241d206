using System.Collections;
using Common.Collection;

namespace Vorn.Model;

/// <summary>A set of plain values held by an item, which announces its changes under its own class alone.</summary>
public sealed class ValueCollection<T>(RootItem parentItem, params T[] initialEntries) : ICollection<T>
    where T : notnull
{
    private EnhancedHashSet<T> innerCollection = new(initialEntries);

    public int Count => innerCollection.Count;

    public bool IsReadOnly => false;

    /// <summary>The stored form; a set that is as it was at first is stored as nothing.</summary>
    public T[]? Stored
    {
        get => innerCollection.SetEquals(initialEntries) ? null : [.. innerCollection];
        set => innerCollection = new(value ?? []);
    }

    public EnhancedHashSet<T>.Enumerator GetEnumerator() => innerCollection.GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public bool Contains(T item) => innerCollection.Contains(item);

    public void CopyTo(T[] array, int arrayIndex) => innerCollection.CopyTo(array, arrayIndex);

    /// <summary>Announced also when the value is held already.</summary>
    public void Add(T item)
    {
        innerCollection.Add(item);
        Announce();
    }

    public void AddRange(IEnumerable<T> items)
    {
        innerCollection.UnionWith(items);
        Announce();
    }

    public bool Remove(T item)
    {
        if (!innerCollection.Remove(item))
            return false;

        Announce();
        return true;
    }

    public void Clear()
    {
        if (Count == 0)
            return;

        innerCollection.Clear();
        Announce();
    }

    private void Announce() => parentItem.Manager?.Notify(
        ItemManager.Event.UpdatedValue, parentItem.GetType(), parentItem, Property.None, null);
}
