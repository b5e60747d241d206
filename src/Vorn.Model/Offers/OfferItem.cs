namespace Vorn.Model;

/// <summary>An offer as it stands for the player now. It lives outside the world and is never saved.</summary>
public sealed class OfferItem : RootItem
{
    public OfferState State { get; set; }

    /// <summary>Items given in exchange; their deposits lower the price.</summary>
    public RootItem[] TradeIns { get; set; } = [];

    public ushort OfferCount { get; set; }

    /// <summary>The part of the full offer; 1 is the whole.</summary>
    public float OfferShare { get; set; }

    /// <summary>Added to the amount that is tested against the limit.</summary>
    public short LimitOffset { get; set; }

    /// <summary>By how much the offer would exceed the limit.</summary>
    public long ExceedLimitAmount { get; set; }

    /// <summary>What remains to be paid, one line for each thing paid with.</summary>
    public IReadOnlyList<ChargeInvoice> Invoices { get; set; } = [];

    public new OfferDefinition Definition => (OfferDefinition)base.Definition!;

    /// <summary>What executing the offer books.</summary>
    public uint GetTotalAmount() => (uint)MathF.Ceiling(OfferShare * OfferCount * Definition.OfferedAmount);

    public override string ToString() => $"{base.ToString()} state({State}) count({OfferCount};{OfferShare})";
}
