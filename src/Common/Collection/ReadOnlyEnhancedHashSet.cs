namespace Common.Collection;

/// <summary>A read-only view of an <see cref="EnhancedHashSet{T}"/>, or of a private copy of it.</summary>
public class ReadOnlyEnhancedHashSet<T> : UnchangeableCollection<T>
{
    private readonly EnhancedHashSet<T> innerEnhancedHashSet;

    public ReadOnlyEnhancedHashSet(EnhancedHashSet<T> enhancedHashSet) : this(enhancedHashSet, false) { }

    public ReadOnlyEnhancedHashSet(EnhancedHashSet<T> enhancedHashSet, bool getAsCopy)
    {
        ArgumentNullException.ThrowIfNull(enhancedHashSet);
        innerEnhancedHashSet = getAsCopy ? new EnhancedHashSet<T>(enhancedHashSet) : enhancedHashSet;
    }

    public override int Count => innerEnhancedHashSet.Count;

    /// <summary>A set of its own that the caller may change.</summary>
    public EnhancedHashSet<T> GetCopy() => new(innerEnhancedHashSet);

    public override bool Contains(T item) => innerEnhancedHashSet.Contains(item);

    public override void CopyTo(T[] array, int arrayIndex) => innerEnhancedHashSet.CopyTo(array, arrayIndex);

    public override IEnumerator<T> GetEnumerator() => innerEnhancedHashSet.GetEnumerator();

    internal bool Reads(EnhancedHashSet<T> set) => ReferenceEquals(set, innerEnhancedHashSet);
}
