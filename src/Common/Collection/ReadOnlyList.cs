namespace Common.Collection;

/// <summary>A read-only view of a list, or of a private copy of it.</summary>
public class ReadOnlyList<T> : UnchangeableCollection<T>, IList<T>, IReadOnlyList<T>
{
    private readonly IList<T> innerList;

    public ReadOnlyList(IList<T> list) : this(list, false) { }

    public ReadOnlyList(IList<T> list, bool createCopy)
    {
        ArgumentNullException.ThrowIfNull(list);
        innerList = createCopy ? new List<T>(list) : list;
    }

    public override int Count => innerList.Count;

    public T this[int index]
    {
        get => innerList[index];
        set => throw new NotSupportedException();
    }

    /// <summary>A list of its own that the caller may change.</summary>
    public List<T> GetCopy() => [.. innerList];

    public override bool Contains(T item) => innerList.Contains(item);

    public override void CopyTo(T[] array, int arrayIndex) => innerList.CopyTo(array, arrayIndex);

    public override IEnumerator<T> GetEnumerator() => innerList.GetEnumerator();

    int IList<T>.IndexOf(T item) => throw new NotSupportedException();

    void IList<T>.Insert(int index, T item) => throw new NotSupportedException();

    void IList<T>.RemoveAt(int index) => throw new NotSupportedException();
}
