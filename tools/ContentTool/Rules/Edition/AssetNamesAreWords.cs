using System.Text.RegularExpressions;

namespace ContentTool;

/// <summary>Texts calculate with stocks and levels by asset name: in "{resource.sea-glass}" the game would subtract.</summary>
internal sealed partial class AssetNamesAreWords : EditionRule
{
    public override IEnumerable<string> Faults(Content content) =>
        content.Definitions.Resources.Entries.Concat(
            content.Definitions.Requirements.Entries.SelectMany(condition => condition.ObserveDefinitions)).Distinct()
            .Where(it => !Word().IsMatch(it.Asset)).Select(it => content.Fault(it, $"the asset name \"{it.Asset}\" is no plain word"));

    [GeneratedRegex(@"^\w+$")]
    private static partial Regex Word();
}
