using Vorn.Model;

namespace ContentTool;

/// <summary>What nobody pays with, orders, works up or has for a quest would only fill the storeroom. Counters have no name.</summary>
internal sealed class GoodsAreWanted : EditionRule
{
    public override IEnumerable<string> Faults(Content content)
    {
        // To have been made once, as customers want it of what they order, is no use.
        var wanted = content.Definitions.Requirements.Entries
            .Where(condition => condition is TaskDefinition or { ObservePropertyId: 0 })
            .SelectMany(condition => condition.ObserveDefinitions)
            .Concat(content.Definitions.Charges.Entries.Select(charge => charge.FeeDefinition)).ToHashSet();
        return content.Definitions.Resources.GetEntriesByFamily(Family.ResourceCollectable)
            .Where(good => good.LocalizationTag.Length > 0 && !wanted.Contains(good))
            .Select(good => content.Fault(good, "nothing ever asks for it"));
    }
}
