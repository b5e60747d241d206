/*
 * Keeps the sequences themselves, not their items, and walks them one after another when it is
 * enumerated, so items added to a part later are seen too. AddRange appends sequences at the end.
 */
using System.Collections;

namespace Common.Collection;

/// <summary>A growing row of sequences read as one.</summary>
public class UnionEnumerable<T> : IEnumerable<T>
{
    private readonly List<IEnumerable<T>> innerCollections;

    public UnionEnumerable() : this(2) { }

    public UnionEnumerable(int capacity)
    {
        if (capacity < 0)
            throw new ArgumentOutOfRangeException(nameof(capacity), "Capacity cannot be lower than 0.");
        innerCollections = new List<IEnumerable<T>>(capacity);
    }

    public UnionEnumerable(params IEnumerable<T>[] collections) : this(2, collections) { }

    public UnionEnumerable(int capacity, params IEnumerable<T>[] collections) : this(capacity) =>
        AddRange(collections);

    public void AddRange(params IEnumerable<T>[] collections)
    {
        ArgumentNullException.ThrowIfNull(collections);
        innerCollections.AddRange(collections);
    }

    public IEnumerator<T> GetEnumerator()
    {
        // The list notices when AddRange adds parts during a walk: the step to the next part then
        // throws InvalidOperationException.
        foreach (var part in innerCollections)
        {
            foreach (var item in part)
                yield return item;
        }
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
