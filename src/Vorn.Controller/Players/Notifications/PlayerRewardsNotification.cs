namespace Vorn.Controller;

public sealed class PlayerRewardsNotification : CustomControllerNotification<PlayerRewardsNotification>
{
    public IReadOnlyCollection<RewardDefinition> RewardDefinitions = [];

    public float Factor = 1;

    public RewardDefinition.RewardType RewardType;

    /// <summary>Where the rewards come from. Loans and rewards that are paid later need it.</summary>
    public RootItem? ParentItem;

    /// <summary>The views are not told.</summary>
    public bool DoNotNotify;

    /// <summary>The sender commits.</summary>
    public bool Silent;

    /// <summary>Else a reward that can't be granted is logged and left out.</summary>
    public bool StopsAtFailure;
}
