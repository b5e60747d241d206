/*
 * Checks a zone's UnlockRewarded mark and, while it is 0, sends the unlock rewards as a player
 * notification and sets the mark.
 */
namespace Vorn.Controller;

/// <summary>Pays once for the unlocking of a zone.</summary>
public sealed class PlayfieldZoneDefaultBehaviour : BehaviourBase<PlayfieldZoneItem>
{
    protected override PlayfieldZoneItem CreateContext(IBehaviourActor actor, IBehaviourTreeEvent? treeEvent) =>
        (PlayfieldZoneItem)actor;

    protected override Composite<PlayfieldZoneItem> GetComposite() => DoIf(zone => zone.UnlockRewarded == 0, PayUnlocking);

    private void PayUnlocking(PlayfieldZoneItem zone)
    {
        if (!zone.Definition.UnlockRewards.IsEmpty)
        {
            Controller.ExecuteCommand(
                new PlayerRewardsNotification { RewardDefinitions = zone.Definition.UnlockRewards, ParentItem = zone });
        }

        // Set after the payment, so that a failed one leaves the zone unmarked, and also without
        // rewards, so that the condition no longer holds.
        zone.UnlockRewarded = zone.Manager!.CurrentTick;
    }
}
