using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Common.Collection;

/// <summary>
/// What the two locked dictionaries have in common: every operation but <see cref="Count"/> runs under a lock of the
/// dictionary's own.
/// </summary>
/// <remarks>
/// A walk holds the lock from its first step to its end. Always use <c>foreach</c>, without <c>await</c> inside: a walk
/// that is dropped half-way keeps every other thread out for ever.
/// </remarks>
public abstract class LockedDictionary<TKey, TValue> : IDictionary<TKey, TValue>
    where TKey : notnull
{
    private protected LockedDictionary(int capacity, IEqualityComparer<TKey>? comparer) =>
        Inner = new Dictionary<TKey, TValue>(capacity, comparer);

    public int Count => Inner.Count;

    public bool IsReadOnly => false;

    public ICollection<TKey> Keys
    {
        get
        {
            lock (SyncRoot)
                return Array.AsReadOnly(Inner.Keys.ToArray());
        }
    }

    public ICollection<TValue> Values
    {
        get
        {
            lock (SyncRoot)
                return Array.AsReadOnly(Inner.Values.ToArray());
        }
    }

    private protected object SyncRoot { get; } = new();

    private protected Dictionary<TKey, TValue> Inner { get; }

    private ICollection<KeyValuePair<TKey, TValue>> Pairs => Inner;

    public abstract TValue this[TKey key] { get; set; }

    public abstract void Add(TKey key, TValue value);

    public void Add(KeyValuePair<TKey, TValue> item) => Add(item.Key, item.Value);

    public abstract bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value);

    public bool ContainsKey(TKey key)
    {
        lock (SyncRoot)
            return Inner.ContainsKey(key);
    }

    public bool Contains(KeyValuePair<TKey, TValue> item)
    {
        lock (SyncRoot)
            return Pairs.Contains(item);
    }

    public bool Remove(TKey key)
    {
        lock (SyncRoot)
            return Inner.Remove(key);
    }

    public bool Remove(KeyValuePair<TKey, TValue> item)
    {
        lock (SyncRoot)
            return Pairs.Remove(item);
    }

    public void Clear()
    {
        lock (SyncRoot)
            Inner.Clear();
    }

    public void CopyTo(KeyValuePair<TKey, TValue>[] array, int arrayIndex)
    {
        lock (SyncRoot)
            Pairs.CopyTo(array, arrayIndex);
    }

    public IEnumerator<KeyValuePair<TKey, TValue>> GetEnumerator()
    {
        lock (SyncRoot)
        {
            foreach (var pair in Inner)
                yield return pair;
        }
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
