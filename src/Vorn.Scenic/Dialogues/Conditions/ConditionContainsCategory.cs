namespace Vorn.Scenic;

/// <summary>Looks which categories the dialogue shows.</summary>
public sealed class ConditionContainsCategory : ConditionBase
{
    public uint[] DefinitionIds = [];

    public ComparisonType Comparison;

    public enum ComparisonType
    {
        ContainsNone = 0,
        ContainsAll = 1,
        ContainsAny = 2,
    }

    protected override bool? Test()
    {
        var categories = ParentContent!.CategoryDefinitions;
        int count = DefinitionIds.Count(id => categories.Exists(category => category.Id == id));
        return Comparison switch
        {
            ComparisonType.ContainsNone => count == 0,
            ComparisonType.ContainsAll => count == categories.Count,
            _ => count > 0,
        };
    }
}
