/*
 * Keeps references as content ids and resolves them through the inherited Find and Resolve at
 * first use; a resolved result is kept, so ids changed afterwards have no effect on it.
 */
namespace Vorn.Model;

/// <summary>One member of each kind, to try tools and formats on.</summary>
public sealed class TestDefinition : RootDefinition
{
    [Property("P41"), RefersTo(typeof(ResourceDefinition))] public uint TestResourceItemReadonlyId;
    [Property("P42"), RefersTo(typeof(ResourceDefinition))] public uint[] TestResourceListReadonlyIds = [];
    [Property("P43")] public string TestDescriptorValueReadonly = "";
    [Property("P44")] public string[] TestDescriptorListReadonly = [""];

    /// <summary>
    /// An id of 0 gives null, and a null is not kept, so the next read looks again.
    /// </summary>
    public ResourceDefinition? TestResourceItemReadonly =>
        field ??= Find<ResourceDefinition>(TestResourceItemReadonlyId);

    /// <summary>
    /// Ids 5, 5 and 0 give one entry, since 0 resolves to nothing and repeats collapse.
    /// </summary>
    public ImmutableArray<ResourceDefinition> TestResourceListReadonly =>
        Resolve(ref field, TestResourceListReadonlyIds, distinct: true);
}
