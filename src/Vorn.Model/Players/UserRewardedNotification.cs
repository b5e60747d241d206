using Common.Mvc;

namespace Vorn.Model;

public sealed class UserRewardedNotification : CustomViewNotification<UserRewardedNotification>
{
    public required IReadOnlyList<RewardDefinition.RewardStruct> Rewarded;

    /// <summary>Where the rewards come from, if anything.</summary>
    public RootItem? ParentItem;
}
