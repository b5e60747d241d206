namespace Vorn.Model;

/// <summary>What is gained, and how much; a draw among further rewards may follow.</summary>
public sealed class RewardDefinition : RootDefinition
{
    [Property("P1")] public long GainAmount = 1;
    [Property("P25"), RefersTo(typeof(RootDefinition))] public uint GainDefinitionId;

    /// <summary>Granted even when a small factor would leave less.</summary>
    [Property("P81")] public int GainMinimumAmount = 1;

    /// <summary>Granted like any other, but never shown to the player.</summary>
    [Property("P168")] public bool IsInternal;

    /// <summary>Rewards of which one is drawn, with their weights.</summary>
    [Property("P205"), RefersTo(typeof(RewardDefinition))] public Dictionary<uint, double> SubRewardsDict = [];

    /// <summary>The chance that anything is drawn at all; without one it always is.</summary>
    [Property("P207"), RefersTo(typeof(ProbabilityDefinition))] public uint SubRewardsChanceId;

    public enum RewardType
    {
        Default = 0,

        /// <summary>Booked together with an item and taken back with it.</summary>
        Loan = 1,

        /// <summary>Noted when an offer is executed, paid later.</summary>
        Upfront = 2,
    }

    public RootDefinition? GainDefinition => field ??= Find<RootDefinition>(GainDefinitionId);

    public ProbabilityDefinition? SubRewardsChance => field ??= Find<ProbabilityDefinition>(SubRewardsChanceId);

    public Dictionary<RewardDefinition, double> SubRewards =>
        field ??= SubRewardsDict.ToDictionary(reward => Find<RewardDefinition>(reward.Key)!, reward => reward.Value);

    /// <summary>Computed in single precision and rounded up; an amount without bounds gives nothing.</summary>
    public long GetTotalAmount(float factor)
    {
        float amount = MathF.Ceiling(GainAmount * factor);
        return float.IsFinite(amount) ? (long)amount : 0;
    }

    /// <summary>What was granted, for the views to show.</summary>
    public readonly record struct RewardStruct(RootDefinition Definition, long TotalAmount);
}
