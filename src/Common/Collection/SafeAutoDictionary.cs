namespace Common.Collection;

/// <summary>
/// A dictionary for several threads whose reading never misses: an absent key gets a new value. Values come into being
/// only that way. The lock guards the dictionary, not what its values hold.
/// </summary>
/// <inheritdoc cref="LockedDictionary{TKey, TValue}" path="/remarks"/>
public class SafeAutoDictionary<TKey, TValue> : LockedDictionary<TKey, TValue>
    where TKey : notnull
    where TValue : new()
{
    public SafeAutoDictionary() : this(0, null) { }

    public SafeAutoDictionary(int capacity) : this(capacity, null) { }

    public SafeAutoDictionary(IEqualityComparer<TKey>? comparer) : this(0, comparer) { }

    public SafeAutoDictionary(int capacity, IEqualityComparer<TKey>? comparer) : base(capacity, comparer) { }

    public override TValue this[TKey key]
    {
        get
        {
            lock (SyncRoot)
            {
                if (!Inner.TryGetValue(key, out var value))
                {
                    value = new TValue();
                    Inner.Add(key, value);
                }

                return value;
            }
        }
        set => throw new NotSupportedException();
    }

    public override void Add(TKey key, TValue value) => throw new NotSupportedException();

    /// <summary>Always true: an absent key gets a new value here too.</summary>
    public override bool TryGetValue(TKey key, out TValue value)
    {
        value = this[key];
        return true;
    }
}
