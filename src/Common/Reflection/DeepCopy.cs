/*
 * Clones each object shallowly, then replaces what the clone's fields and elements hold by copies,
 * recursively. Of starts this and, once the whole net is complete, refills the collections that
 * may depend on hashes. The copies found so far are kept in the instance, so use a new one for
 * each net: a second call would return the earlier copy of a known object.
 */
using System.Reflection;

namespace Common.Utility;

/// <summary>Copies a net of objects field by field; an object that is held twice is copied once.</summary>
internal sealed class DeepCopy
{
    /// <summary>
    /// DeclaredOnly, because CopyFields climbs the base classes itself; private fields of a base
    /// are not found from the derived type.
    /// </summary>
    private const BindingFlags OwnFields =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>
    /// Found by name and flags: Refill must stay private and static.
    /// </summary>
    private static readonly MethodInfo RefillMethod =
        typeof(DeepCopy).GetMethod(nameof(Refill), BindingFlags.Static | BindingFlags.NonPublic)!;

    /// <summary>
    /// From source to copy, compared by reference, so that equal but separate objects stay separate
    /// and no half-filled object is asked for its hash.
    /// </summary>
    private readonly Dictionary<object, object> copies = new(ReferenceEqualityComparer.Instance);

    public object? Of(object? source)
    {
        object? copy = CopyFields(source);

        // A copied key may hash differently: collections that look up by hash are filled anew.
        foreach (object item in copies.Values)
        {
            foreach (var face in item.GetType().GetInterfaces())
            {
                if (face.IsGenericType && face.GetGenericTypeDefinition() == typeof(ICollection<>))
                    RefillMethod.MakeGenericMethod(face.GenericTypeArguments).Invoke(null, [item]);
            }
        }

        return copy;
    }

    private static void Refill<T>(ICollection<T> collection)
    {
        // Lists and arrays keep items by position, so a changed hash does not matter to them.
        if (collection.IsReadOnly || collection is IList<T>)
            return;

        T[] items = [.. collection];
        collection.Clear();
        foreach (var item in items)
            collection.Add(item);
    }

    private object? CopyFields(object? source)
    {
        // These are shared with the source, not copied; a delegate therefore still points to its
        // original target.
        if (source is null or string or Delegate or MemberInfo || source.GetType().IsPrimitive || source is Enum)
            return source;
        if (copies.TryGetValue(source, out object? copy))
            return copy;

        copy = ObjectHelper.MemberwiseClone(source);
        // Before going deeper, so that an object that leads back to itself finds this copy instead
        // of recursing without end.
        copies.Add(source, copy);
        if (copy is Array array)
            CopyElements(array);

        for (var type = copy.GetType(); type is not null && !type.IsArray; type = type.BaseType)
        {
            foreach (var field in type.GetFields(OwnFields))
                field.SetValue(copy, CopyFields(field.GetValue(copy)));
        }

        return copy;
    }

    private void CopyElements(Array array)
    {
        // The shallow clone already holds the values.
        if (array.GetType().GetElementType()!.IsPrimitive)
            return;

        int[] place = new int[array.Rank];
        for (int i = 0; i < array.Length; i++)
        {
            // Splits the running number into one index per dimension, the last varying fastest: in
            // a 2 by 3 array, 4 gives 4 % 3 = 1, then 4 / 3 = 1, so [1, 1].
            int rest = i;
            for (int rank = array.Rank - 1; rank >= 0; rank--)
            {
                place[rank] = array.GetLowerBound(rank) + (rest % array.GetLength(rank));
                rest /= array.GetLength(rank);
            }

            array.SetValue(CopyFields(array.GetValue(place)), place);
        }
    }
}
