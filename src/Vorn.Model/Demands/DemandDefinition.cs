namespace Vorn.Model;

/// <summary>One kind of customers' orders.</summary>
public sealed class DemandDefinition : RootDefinition
{
    /// <summary>Rewards for serving it, each with the score from which on it is given.</summary>
    [Property("P231"), RefersTo(typeof(RewardDefinition))] public Dictionary<uint, double> DemandExecuteRewardsDict = [];

    public Dictionary<RewardDefinition, double> DemandExecuteRewards => field ??= DemandExecuteRewardsDict
        .Where(reward => Find<RewardDefinition>(reward.Key) is not null)
        .ToDictionary(reward => Find<RewardDefinition>(reward.Key)!, reward => reward.Value);
}
