using System.ComponentModel;
using static Vorn.Model.RewardDefinition;

namespace Vorn.Model;

/// <summary>The record of a loan, or of a reward that is paid later.</summary>
public sealed class RewardItem : RootItem
{
    /// <summary>What a loan booked: an amount of a resource, else 1.</summary>
    [field: Property("P91")]
    public long GainedAmount { get; set => Announce(Property.RewardGainedAmount, field = value); }

    /// <summary>The item for which the reward was booked.</summary>
    [field: Property("P92")]
    public uint RewardSourceItemId { get; set => Announce(Property.RewardRewardSourceItemId, field = value); }

    /// <summary>The item that a loan booked.</summary>
    [field: Property("P94")]
    public uint GainedItemId { get; set => Announce(Property.RewardGainedItemId, field = value); }

    [field: Property("P223"), DefaultValue(RewardType.Loan)]
    public RewardType RewardType { get; set => Announce(Property.RewardRewardType, field = value); } = RewardType.Loan;

    /// <summary>What a reward that is paid later will grant.</summary>
    [field: Property("P224")]
    public uint GainUpfrontDefinitionId { get; set => Announce(Property.RewardGainUpfrontDefinitionId, field = value); }

    public new RewardDefinition Definition => (RewardDefinition)base.Definition!;
}
