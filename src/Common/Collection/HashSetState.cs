namespace Common.Collection;

/// <summary>The stored form of an <see cref="EnhancedHashSet{T}"/>.</summary>
/// <param name="Elements">In slot order.</param>
public sealed record HashSetState<T>(int Version, IEqualityComparer<T> Comparer, int Capacity, T[]? Elements);
