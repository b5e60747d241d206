/*
 * Gives derived collections the refusals and a CopyTo built on their Count and GetEnumerator, so
 * they need only supply Count, Contains and the enumerator.
 */
using System.Collections;

namespace Common.Collection;

/// <summary>A collection that refuses every change.</summary>
public abstract class UnchangeableCollection<T> : ICollection<T>
{
    public abstract int Count { get; }

    public bool IsReadOnly => true;

    public abstract bool Contains(T item);

    public virtual void CopyTo(T[] array, int arrayIndex)
    {
        ArgumentNullException.ThrowIfNull(array);
        ArgumentOutOfRangeException.ThrowIfNegative(arrayIndex);
        // Checked before the first write, so an array that is too short stays untouched: length 5
        // from index 3 has room for 2 items.
        if (array.Length - arrayIndex < Count)
            throw new ArgumentException("The array is too short for the collection.", nameof(array));

        foreach (var item in this)
            array[arrayIndex++] = item;
    }

    public abstract IEnumerator<T> GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public void Add(T item) => throw new NotSupportedException();

    public void Clear() => throw new NotSupportedException();

    public bool Remove(T item) => throw new NotSupportedException();
}
