/*
 * Counts, searches and walks the parts in the order given, asking them anew at each call, so
 * changes inside a part show through. CopyTo comes from the base class and uses Count and
 * GetEnumerator.
 */
namespace Common.Collection;

/// <summary>Several sequences read as one collection, as they are at the time of reading.</summary>
public class ReadOnlyUnionEnumerable<T>(params IEnumerable<T>[] collections) : UnchangeableCollection<T>
{
    /// <summary>
    /// Copies the array, so replacing an element of the caller's array changes nothing here.
    /// </summary>
    private readonly IEnumerable<T>[] innerCollections = [.. collections];

    public override int Count
    {
        get
        {
            int count = 0;
            foreach (var part in innerCollections)
                count += part.Count();
            return count;
        }
    }

    public override bool Contains(T item)
    {
        foreach (var part in innerCollections)
        {
            if (part.Contains(item))
                return true;
        }

        return false;
    }

    public override IEnumerator<T> GetEnumerator()
    {
        foreach (var part in innerCollections)
        {
            foreach (var item in part)
                yield return item;
        }
    }
}
