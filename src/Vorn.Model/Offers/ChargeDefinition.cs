namespace Vorn.Model;

/// <summary>One line of a price: a fixed amount, or one computed from the offer's count and share.</summary>
public sealed partial class ChargeDefinition : RootDefinition
{
    [Property("P30"), RefersTo(typeof(RootDefinition))] public uint FeeDefinitionId;

    /// <summary>Per unit, before the share.</summary>
    [Property("P31")] public long FeeAmount = 1;

    /// <summary>Debited like any other, but never shown to the player.</summary>
    [Property("P180")] public bool IsInternal;

    /// <summary>Gives the fee in place of amount, count and share; it may name "count", "share" and "amount".</summary>
    [Property("P196")] public string FeeFormula = "";

    public RootDefinition? FeeDefinition => field ??= Find<RootDefinition>(FeeDefinitionId);
}
