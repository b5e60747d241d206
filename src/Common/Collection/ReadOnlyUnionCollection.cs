namespace Common.Collection;

/// <summary>Several collections read as one.</summary>
public class ReadOnlyUnionCollection<T>(params ICollection<T>[] collections) : ReadOnlyUnionEnumerable<T>(collections);
