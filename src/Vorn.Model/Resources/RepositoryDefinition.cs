namespace Vorn.Model;

/// <summary>A place that holds single items: a playfield, the inventory.</summary>
public class RepositoryDefinition : RootDefinition
{
    [Property("P19"), RefersTo(typeof(UserDefinition))] public uint[] RepositoryOwnerDefinitionsIds = [];

    /// <summary>A note of the content; no rule limits a stock by it.</summary>
    [Property("P20")] public uint SlotAmount;

    public ImmutableArray<UserDefinition> RepositoryOwnerDefinitions =>
        Resolve(ref field, RepositoryOwnerDefinitionsIds, distinct: true);
}
