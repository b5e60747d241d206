/*
 * Adds reading by position to the union of the base class, which does the counting, searching and
 * walking over the same lists.
 */
namespace Common.Collection;

/// <summary>Several lists read as one.</summary>
public class ReadOnlyUnionList<T>(params IList<T>[] lists) : ReadOnlyUnionEnumerable<T>(lists), IList<T>
{
    private readonly IList<T>[] lists = [.. lists];

    public T this[int index]
    {
        get
        {
            // With lists of 3 and 2 items, index 4 leaves a rest of 1 after the first list and
            // reads item 1 of the second.
            int rest = index;
            foreach (var list in lists)
            {
                if (rest < list.Count)
                    return list[rest];
                rest -= list.Count;
            }

            throw new ArgumentOutOfRangeException(nameof(index));
        }
        set => throw new NotSupportedException();
    }

    int IList<T>.IndexOf(T item) => throw new NotSupportedException();

    void IList<T>.Insert(int index, T item) => throw new NotSupportedException();

    void IList<T>.RemoveAt(int index) => throw new NotSupportedException();
}
