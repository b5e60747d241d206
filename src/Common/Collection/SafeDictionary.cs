using System.Diagnostics.CodeAnalysis;

namespace Common.Collection;

/// <summary>A dictionary for several threads; <see cref="Add"/> never replaces, the indexer does.</summary>
/// <inheritdoc cref="LockedDictionary{TKey, TValue}" path="/remarks"/>
public class SafeDictionary<TKey, TValue> : LockedDictionary<TKey, TValue>
    where TKey : notnull
{
    public SafeDictionary() : this(0, null) { }

    public SafeDictionary(int capacity) : this(capacity, null) { }

    public SafeDictionary(IEqualityComparer<TKey>? comparer) : this(0, comparer) { }

    public SafeDictionary(int capacity, IEqualityComparer<TKey>? comparer) : base(capacity, comparer) { }

    public override TValue this[TKey key]
    {
        get
        {
            lock (SyncRoot)
                return Inner[key];
        }
        set => SetValue(key, value);
    }

    public void SetValue(TKey key, TValue value)
    {
        lock (SyncRoot)
            Inner[key] = value;
    }

    /// <summary>Stores the value if the key is new.</summary>
    /// <returns>The value that is stored now.</returns>
    public TValue TrySetValue(TKey key, TValue value)
    {
        lock (SyncRoot)
            return Inner.TryAdd(key, value) ? value : Inner[key];
    }

    /// <summary>Stores the value if the key is new; else nothing happens.</summary>
    public override void Add(TKey key, TValue value)
    {
        lock (SyncRoot)
            Inner.TryAdd(key, value);
    }

    public override bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value)
    {
        lock (SyncRoot)
            return Inner.TryGetValue(key, out value);
    }
}
