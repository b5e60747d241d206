/*
 * Passes counting, searching, copying and walking on to the wrapped collection, so its later
 * changes show here, while the base class refuses changes.
 */
namespace Common.Collection;

/// <summary>A read-only view of one collection.</summary>
public class ReadOnlySingleCollection<T>(ICollection<T> collection) : UnchangeableCollection<T>
{
    public override int Count => collection.Count;

    public override bool Contains(T item) => collection.Contains(item);

    public override void CopyTo(T[] array, int arrayIndex) => collection.CopyTo(array, arrayIndex);

    public override IEnumerator<T> GetEnumerator() => collection.GetEnumerator();
}
