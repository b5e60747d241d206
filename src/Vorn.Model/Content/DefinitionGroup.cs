namespace Vorn.Model;

/// <summary>
/// The definitions of a class and of its subclasses. Filled at start-up, read from any thread afterwards; the sorted
/// lists are built on first use.
/// </summary>
public sealed class DefinitionGroup<T>(DefinitionManager manager, uint groupId) : IDefinitionGroupCollection
    where T : RootDefinition
{
    private readonly Dictionary<uint, T> entryList = [];
    private ImmutableArray<T> entries;
    private Dictionary<Family, ImmutableArray<T>>? byFamily;

    public uint Id => groupId;

    public int Count => entryList.Count;

    public Type EntityType => typeof(T);

    public Type EntityListType => typeof(List<T>);

    /// <summary>In ascending order of their sort index.</summary>
    public ImmutableArray<T> Entries
    {
        get
        {
            if (entries.IsDefault)
                entries = [.. entryList.Values.OrderBy(definition => definition.SortIndex)];
            return entries;
        }
    }

    public T? First => Entries.FirstOrDefault();

    public T? this[uint definitionId] => entryList.GetValueOrDefault(definitionId);

    public RootDefinition? Find(uint id) => this[id];

    public ImmutableArray<T> GetEntriesByFamily(Family family)
    {
        byFamily ??= Entries.GroupBy(definition => definition.Family)
            .ToDictionary(definitions => definitions.Key, definitions => definitions.ToImmutableArray());
        return byFamily.GetValueOrDefault(family, []);
    }

    /// <summary>
    /// Leaves out what belongs to other editions; of two definitions with one id the later one stays.
    /// </summary>
    public void Add(EntityDefinitionBase definition)
    {
        var entity = (T)definition;
        if (entity.Packages.Length > 0 && !entity.Packages.Contains(manager.Package))
            return;

        entryList[entity.Id] = entity;
        entries = default;
        byFamily = null;
    }

    public override string ToString() =>
        $"{GetType()} contains {Count} items:\n{string.Concat(entryList.Keys.Select(id => $"* {id}\n"))}";
}
