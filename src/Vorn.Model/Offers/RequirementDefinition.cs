namespace Vorn.Model;

/// <summary>
/// One question about the player's world: does a total over certain items lie between two bounds, and do the
/// sub-requirements agree?
/// </summary>
public partial class RequirementDefinition : RootDefinition
{
    [Property("P112")] public uint[] ObserveGroupIds = [];
    [Property("P113")] public long ObserveMinimumAmount = long.MinValue;

    /// <summary>0 for a count or a stock, else the number of the <see cref="Property"/> that is added up.</summary>
    [Property("P114")] public uint ObservePropertyId;
    [Property("P115"), RefersTo(typeof(RootDefinition))] public uint[] ObserveDefinitionsIds = [];
    [Property("P126")] public long ObserveMaximumAmount = long.MaxValue;
    [Property("P127"), RefersTo(typeof(RequirementDefinition))] public uint[] SubRequirementsIds = [];

    /// <summary>A note of the content; no rule asks for it.</summary>
    [Property("P128")] public bool SubRequirementsParallel;

    /// <summary>Whether one sub-requirement is enough.</summary>
    [Property("P129")] public bool SubRequirementsOrCondition;

    /// <summary>Only items stored in a repository of one of these definitions count.</summary>
    [Property("P177"), RefersTo(typeof(RepositoryDefinition))] public uint[] ObserveFilterInsideRepositoriesIds = [];

    /// <summary>Observed groups leave out the items of subclasses.</summary>
    [Property("P184")] public bool ObserveExplicit;

    /// <summary>Only items of these families count.</summary>
    [Property("P192")] public Family[] ObserveFilterFamilyIds = [];

    public ImmutableArray<RootDefinition> ObserveDefinitions =>
        Resolve(ref field, ObserveDefinitionsIds, distinct: true);

    public ImmutableArray<RequirementDefinition> SubRequirements => Resolve(ref field, SubRequirementsIds);

    public ImmutableArray<RepositoryDefinition> ObserveFilterInsideRepositories =>
        Resolve(ref field, ObserveFilterInsideRepositoriesIds, distinct: true);
}
