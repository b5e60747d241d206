using System.ComponentModel;

namespace Vorn.Model;

/// <summary>A fee held for an item: its deposit, or an asset of its trust account.</summary>
public sealed class ChargeItem : RootItem
{
    [field: Property("P155")]
    public long ChargedAmount { get; set => Announce(Property.ChargeChargedAmount, field = value); }

    [field: Property("P156")]
    public uint ChargedDefinitionId { get; set => Announce(Property.ChargeChargedDefinitionId, field = value); }

    /// <summary>The item to which the fee is tied.</summary>
    [field: Property("P157")]
    public uint ChargeSourceItemId { get; set => Announce(Property.ChargeChargeSourceItemId, field = value); }

    /// <summary>A deposit, unless false.</summary>
    [field: Property("P203"), DefaultValue(true)]
    public bool? IsBailment { get; set => Announce(Property.ChargeIsBailment, field = value); } = true;

    public new ChargeDefinition Definition => (ChargeDefinition)base.Definition!;
}
