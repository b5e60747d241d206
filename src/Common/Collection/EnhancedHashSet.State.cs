using System.Runtime.Serialization;

namespace Common.Collection;

public partial class EnhancedHashSet<T>
{
    /// <summary>Restores a stored set: same order without gaps, same table size.</summary>
    public EnhancedHashSet(HashSetState<T> state)
    {
        ArgumentNullException.ThrowIfNull(state);
        if (state.Elements is null)
            throw new SerializationException("Missing Elements");

        Comparer = state.Comparer;
        generation = state.Version;
        InitArrays(System.Math.Max(state.Capacity, 1));
        foreach (var item in state.Elements)
            Add(item);
    }

    /// <summary>What has to be stored to restore the set with its order.</summary>
    public HashSetState<T> GetObjectData()
    {
        var elements = new T[count];
        CopyTo(elements);
        return new HashSetState<T>(generation, Comparer, table.Length, elements);
    }
}
