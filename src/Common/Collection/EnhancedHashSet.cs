using System.Collections;

namespace Common.Collection;

/// <summary>
/// A hash set that is walked in slot order: a new element takes the slot that a removal freed last, else the next
/// fresh one. The order of rewards, of drawing and of saved games rests on this.
/// </summary>
/// <remarks>Takes no lock, and a walk ends with a failure once the set has changed.</remarks>
public partial class EnhancedHashSet<T> : ICollection<T>
{
    private const int InitialSize = 10;
    private const float LoadFactor = 0.9f;
    private const int NoSlot = -1;

    // Set in the stored hash of every used slot, so that 0 marks a slot without an element.
    private const int HashFlag = int.MinValue;

    private int[] table = [];
    private Link[] links = [];
    private T[] slots = [];
    private int touched;
    private int emptySlot = NoSlot;
    private int count;
    private int threshold;
    private int generation;

    public EnhancedHashSet() : this(InitialSize, null) { }

    public EnhancedHashSet(int capacity) : this(System.Math.Max(capacity, 1), null) { }

    public EnhancedHashSet(IEqualityComparer<T>? comparer) : this(InitialSize, comparer) { }

    /// <summary>Always compares by the default comparer, also when copying a set with one of its own.</summary>
    public EnhancedHashSet(IEnumerable<T> collection) : this(collection, null) { }

    public EnhancedHashSet(IEnumerable<T> collection, IEqualityComparer<T>? comparer)
        : this(CountOf(collection), comparer)
    {
        foreach (var item in collection)
            Add(item);
    }

    private EnhancedHashSet(int capacity, IEqualityComparer<T>? comparer)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(capacity);
        Comparer = comparer ?? EqualityComparer<T>.Default;
        InitArrays((int)((capacity == 0 ? InitialSize : capacity) / LoadFactor) + 1);
    }

    public int Count => count;

    public IEqualityComparer<T> Comparer { get; }

    bool ICollection<T>.IsReadOnly => false;

    /// <summary>Number of slots; grows only.</summary>
    internal int Size => table.Length;

    internal int Threshold => threshold;

    internal int Generation => generation;

    /// <returns>Whether the item was new.</returns>
    public bool Add(T item)
    {
        int hash = HashOf(item);
        if (Find(hash, item) != NoSlot)
            return false;

        if (count + 1 > threshold)
            Resize();

        int slot;
        if (emptySlot == NoSlot)
        {
            slot = touched++;
        }
        else
        {
            slot = emptySlot;
            emptySlot = links[slot].Next;
        }

        ref int head = ref table[BucketOf(hash)];
        links[slot] = new Link { HashCode = hash, Next = head - 1 };
        head = slot + 1;
        slots[slot] = item;
        count++;
        generation++;
        return true;
    }

    void ICollection<T>.Add(T item) => Add(item);

    public bool Contains(T item) => Find(HashOf(item), item) != NoSlot;

    public bool Remove(T item)
    {
        int hash = HashOf(item);
        ref int head = ref table[BucketOf(hash)];
        int previous = NoSlot;
        int slot = head - 1;
        while (slot != NoSlot && !(links[slot].HashCode == hash && Matches(hash, slots[slot], item)))
        {
            previous = slot;
            slot = links[slot].Next;
        }

        if (slot == NoSlot)
            return false;

        if (previous == NoSlot)
            head = links[slot].Next + 1;
        else
            links[previous].Next = links[slot].Next;

        links[slot] = new Link { HashCode = 0, Next = emptySlot };
        emptySlot = slot;
        slots[slot] = default!;
        count--;
        generation++;
        return true;
    }

    public void Clear()
    {
        Array.Clear(table);
        Array.Clear(slots);
        Array.Clear(links);
        emptySlot = NoSlot;
        touched = 0;
        count = 0;
        generation++;
    }

    /// <summary>Moves the set to the next larger table, never to a smaller one; the order stays.</summary>
    public void TrimExcess() => Resize();

    public void CopyTo(T[] array) => CopyTo(array, 0, count);

    public void CopyTo(T[] array, int arrayIndex) => CopyTo(array, arrayIndex, count);

    public void CopyTo(T[] array, int arrayIndex, int count)
    {
        ArgumentNullException.ThrowIfNull(array);
        ArgumentOutOfRangeException.ThrowIfNegative(arrayIndex);
        if (arrayIndex > array.Length)
            throw new ArgumentException("index larger than largest valid index of array", nameof(arrayIndex));
        if (array.Length - arrayIndex < count)
            throw new ArgumentException("Destination array cannot hold the requested elements!", nameof(array));

        for (int slot = 0; slot < touched && count > 0; slot++)
        {
            if (!IsUsed(slot))
                continue;

            array[arrayIndex++] = slots[slot];
            count--;
        }
    }

    public Enumerator GetEnumerator() => new(this);

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private static int CountOf(IEnumerable<T> collection)
    {
        ArgumentNullException.ThrowIfNull(collection);
        return collection is ICollection<T> counted ? counted.Count : 0;
    }

    private int HashOf(T item) => item is null ? HashFlag : Comparer.GetHashCode(item) | HashFlag;

    private int BucketOf(int hash) => (hash & int.MaxValue) % table.Length;

    private bool IsUsed(int slot) => links[slot].HashCode != 0;

    private int Find(int hash, T item)
    {
        int slot = table[BucketOf(hash)] - 1;
        while (slot != NoSlot && !(links[slot].HashCode == hash && Matches(hash, item, slots[slot])))
            slot = links[slot].Next;
        return slot;
    }

    // Null shares its stored hash with items whose own hash is 0, and is never shown to the comparer.
    private bool Matches(int hash, T first, T second) =>
        hash == HashFlag && (first is null || second is null)
            ? first is null && second is null
            : Comparer.Equals(first, second);

    private void InitArrays(int size)
    {
        table = new int[size];
        links = new Link[size];
        slots = new T[size];
        threshold = System.Math.Max((int)(size * LoadFactor), 1);
    }

    // Only the chains are linked anew. All is built aside, so that a failing comparer leaves the set as it was.
    private void Resize()
    {
        int size = HashPrimeNumbers.ToPrime((2 * table.Length) + 1);
        int[] newTable = new int[size];
        var newLinks = new Link[size];
        for (int bucket = 0; bucket < table.Length; bucket++)
        {
            for (int slot = table[bucket] - 1; slot != NoSlot; slot = links[slot].Next)
            {
                int hash = HashOf(slots[slot]);
                ref int head = ref newTable[(hash & int.MaxValue) % size];
                newLinks[slot] = new Link { HashCode = hash, Next = head - 1 };
                head = slot + 1;
            }
        }

        for (int slot = emptySlot; slot != NoSlot; slot = links[slot].Next)
            newLinks[slot].Next = links[slot].Next;

        var newSlots = new T[size];
        Array.Copy(slots, newSlots, touched);
        table = newTable;
        links = newLinks;
        slots = newSlots;
        threshold = (int)(size * LoadFactor);
    }

    private struct Link
    {
        public int HashCode;

        /// <summary>Next slot of the same bucket, or of the free slots.</summary>
        public int Next;
    }
}
