/*
 * Set algebra for EnhancedHashSet, built on Add, Remove, Contains and the walk in slot order.
 * ToSet turns the other sequence into a set under this set's comparer, so that duplicates count
 * once and sizes can be compared before elements. The enumerator fails after a change, so
 * RemoveWhere collects its matches before removing them, and ExceptWith and SymmetricExceptWith
 * simply clear when they are given the set itself or a view of it.
 */
namespace Common.Collection;

public partial class EnhancedHashSet<T>
{
    /// <summary>Compares whole sets, whatever the order of their elements.</summary>
#pragma warning disable CA1000 // belongs to the element type, as the default comparers do
    public static IEqualityComparer<EnhancedHashSet<T>> CreateSetComparer() => HashSetEqualityComparer<T>.Instance;
#pragma warning restore CA1000

    public void UnionWith(IEnumerable<T> other)
    {
        ArgumentNullException.ThrowIfNull(other);
        // With the set itself as other, every Add finds its item and changes nothing, so the walk
        // does not fail.
        foreach (var item in other)
            Add(item);
    }

    public void ExceptWith(IEnumerable<T> other)
    {
        ArgumentNullException.ThrowIfNull(other);
        if (IsThis(other))
        {
            Clear();
            return;
        }

        foreach (var item in other)
            Remove(item);
    }

    public void IntersectWith(IEnumerable<T> other)
    {
        ArgumentNullException.ThrowIfNull(other);
        var otherSet = ToSet(other);
        // RemoveWhere asks about every item before it removes the first, so otherSet may be this
        // very set.
        RemoveWhere(item => !otherSet.Contains(item));
    }

    public void SymmetricExceptWith(IEnumerable<T> other)
    {
        ArgumentNullException.ThrowIfNull(other);
        if (IsThis(other))
        {
            Clear();
            return;
        }

        // Duplicates must be gone, since a second occurrence would undo the first: {1} with [2, 2]
        // has to give {1, 2}.
        foreach (var item in ToSet(other))
        {
            if (!Add(item))
                Remove(item);
        }
    }

    /// <returns>The number of removed elements.</returns>
    public int RemoveWhere(Predicate<T> match)
    {
        ArgumentNullException.ThrowIfNull(match);
        // Also means that a match which throws leaves the set unchanged.
        var matches = new List<T>();
        foreach (var item in this)
        {
            if (match(item))
                matches.Add(item);
        }

        foreach (var item in matches)
            Remove(item);
        return matches.Count;
    }

    public bool Overlaps(IEnumerable<T> other)
    {
        ArgumentNullException.ThrowIfNull(other);
        // Needs no set of its own, as duplicates do no harm here; stops at the first hit and gives
        // false for an empty sequence.
        return other.Any(Contains);
    }

    public bool SetEquals(IEnumerable<T> other)
    {
        ArgumentNullException.ThrowIfNull(other);
        var otherSet = ToSet(other);
        // Neither set holds duplicates, so with equal counts containment one way proves equality.
        return count == otherSet.count && otherSet.ContainsAll(this);
    }

    public bool IsSubsetOf(IEnumerable<T> other)
    {
        ArgumentNullException.ThrowIfNull(other);
        // The empty set is a subset of anything, so other is not even walked.
        if (count == 0)
            return true;

        var otherSet = ToSet(other);
        return count <= otherSet.count && otherSet.ContainsAll(this);
    }

    public bool IsProperSubsetOf(IEnumerable<T> other)
    {
        ArgumentNullException.ThrowIfNull(other);
        var otherSet = ToSet(other);
        // For {1, 2} and [1, 2, 2] the counts are 2 and 2, hence not a proper subset.
        return count < otherSet.count && otherSet.ContainsAll(this);
    }

    public bool IsSupersetOf(IEnumerable<T> other)
    {
        ArgumentNullException.ThrowIfNull(other);
        var otherSet = ToSet(other);
        return count >= otherSet.count && ContainsAll(otherSet);
    }

    public bool IsProperSupersetOf(IEnumerable<T> other)
    {
        ArgumentNullException.ThrowIfNull(other);
        var otherSet = ToSet(other);
        return count > otherSet.count && ContainsAll(otherSet);
    }

    /// <summary>
    /// True for an empty other; membership is decided by this set's comparer, not by that of other.
    /// </summary>
    internal bool ContainsAll(EnhancedHashSet<T> other)
    {
        foreach (var item in other)
        {
            if (!Contains(item))
                return false;
        }

        return true;
    }

    /// <summary>
    /// May hand back the caller's own set when the comparers are equal, so the result must only be
    /// read.
    /// </summary>
    private EnhancedHashSet<T> ToSet(IEnumerable<T> other) =>
        other is EnhancedHashSet<T> set && set.Comparer.Equals(Comparer) ? set : new EnhancedHashSet<T>(other, Comparer);

    // Taking the set's own elements away while walking them would stop after the first one.
    private bool IsThis(IEnumerable<T> other) =>
        ReferenceEquals(other, this) || (other is ReadOnlyEnhancedHashSet<T> view && view.Reads(this));
}
