/*
 * Listens for rewards and, if they belong to a land, has the view component lay them out and sends
 * one icon notification for each label.
 */
namespace Tormelin;

/// <summary>Lets the rewards for a new land rise from it.</summary>
public sealed class ScenicPlayfieldRewardMediator(ScenicPlayfieldRewardSvgViewComponent playfieldRewardViewComponent)
    : ScenicMediator<ScenicPlayfieldRewardMediator>
{
    public override void OnRegister() => View.RegisterObserver(this, [UserRewardedNotification.ID]);

    public override void HandleNotification(IViewNotification notification)
    {
        // Rewards whose parent is something else, such as an order, are passed over here.
        if (notification is not UserRewardedNotification { ParentItem: PlayfieldZoneItem zone } rewarded)
            return;
        foreach (var (position, asset, content) in playfieldRewardViewComponent.GetRewardsData(zone, rewarded.Rewarded))
        {
            View.SendNotification(
                new ScenicIngameIconOneShotNotification { Position = position, Asset = $"Sprites/{asset}", Content = content });
        }
    }
}
