/*
 * Checks that each charge names something to pay and asks at least 1, and tries its formula, if it
 * has one, on a few samples.
 */
namespace ContentTool;

internal sealed class PricesCanBePaid : EditionRule
{
    public override IEnumerable<string> Faults(Content content)
    {
        foreach (var charge in content.Definitions.Charges.Entries)
        {
            if (charge.FeeDefinition is null)
                yield return content.Fault(charge, "nothing is to be paid");
            if (charge.FeeAmount < 1)
                yield return content.Fault(charge, "is below 1");
            if (charge.FeeFormula.Length > 0
                && Samples.Any(sample => charge.GetFeeAmount(sample.Count, sample.Share) is < 1 or int.MaxValue))
            {
                yield return content.Fault(charge, $"\"{charge.FeeFormula}\" gives no price");
            }
        }
    }

    /// <summary>
    /// Half a share of a single piece is the smallest case, where a price could drop below 1.
    /// </summary>
    private static readonly (ushort Count, float Share)[] Samples = [(1, 0.5f), (1, 1), (2, 1), (10, 1)];
}
