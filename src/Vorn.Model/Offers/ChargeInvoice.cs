namespace Vorn.Model;

/// <summary>What an offer costs of one thing, next to what the player has of it.</summary>
/// <param name="ChargeDefinition">The first of the offer's charges for this thing.</param>
public sealed record ChargeInvoice(ChargeDefinition ChargeDefinition, long TotalStockAmount)
{
    public long TotalFeeAmount { get; set; }

    public RootDefinition FeeDefinition => ChargeDefinition.FeeDefinition!;

    /// <summary>Negative for a surplus.</summary>
    public long DeficiencyAmount => TotalFeeAmount - TotalStockAmount;

    public bool IsDeficiency => DeficiencyAmount > 0;

    public bool IsPublic => !ChargeDefinition.IsInternal;
}
