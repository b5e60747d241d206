using Vorn.Model;

namespace ContentTool;

/// <summary>A condition that counts a member of things which don't have it fails while the game runs.</summary>
internal sealed class ConditionsCanBeAnswered : EditionRule
{
    public override IEnumerable<string> Faults(Content content)
    {
        foreach (var condition in content.Definitions.Requirements.Entries)
        {
            if (condition is { ObserveDefinitionsIds: [], ObserveGroupIds: [], SubRequirementsIds: [] }
                && condition.Family != Family.TaskOffer)
            {
                yield return content.Fault(condition, "watches nothing");
            }

            string property = $"{(Property)condition.ObservePropertyId}";
            if (condition.ObservePropertyId != 0)
            {
                if (ObservedProperty.Find((Property)condition.ObservePropertyId) is null)
                    yield return content.Fault(condition, $"counts {property}, which {nameof(ObservedProperty)} can't read");
                foreach (var it in condition.ObserveDefinitions.Where(
                    it => !Classes(it.GetType()).Any(name => property.StartsWith(name, StringComparison.Ordinal))))
                {
                    yield return content.Fault(condition, $"{it.Name} has no {property}");
                }
            }
        }
    }

    // A property begins with the name of the class that has it.
    private static IEnumerable<string> Classes(Type type)
    {
        for (; type != typeof(RootDefinition); type = type.BaseType!)
            yield return type.Name[..^"Definition".Length];
    }
}
