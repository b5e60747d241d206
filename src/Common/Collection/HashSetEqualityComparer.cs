/*
 * Compares sets by content and hashes them with XOR, so the order of the slots does not affect the
 * result.
 */
namespace Common.Collection;

internal sealed class HashSetEqualityComparer<T> : IEqualityComparer<EnhancedHashSet<T>>
{
    public static readonly HashSetEqualityComparer<T> Instance = new();

    /// <summary>
    /// With equal counts one direction is enough; the comparer of rhs decides.
    /// </summary>
    public bool Equals(EnhancedHashSet<T>? lhs, EnhancedHashSet<T>? rhs) =>
        ReferenceEquals(lhs, rhs)
        || (lhs is not null && rhs is not null && lhs.Count == rhs.Count && rhs.ContainsAll(lhs));

    public int GetHashCode(EnhancedHashSet<T>? hashset)
    {
        int hash = 0;
        if (hashset is null)
            return hash;

        foreach (var item in hashset)
            hash ^= item is null ? 0 : EqualityComparer<T>.Default.GetHashCode(item);
        return hash;
    }
}
