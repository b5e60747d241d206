/*
 * Announces a harvest for PlayfieldProxy, which passes on rewards and factor without granting
 * anything.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class HarvestBuildingHarvestedNotification : CustomViewNotification<HarvestBuildingHarvestedNotification>
{
    public required HarvestBuildingItem HarvestBuildingItem;

    public required IReadOnlyCollection<RewardDefinition> Rewards;

    public float Factor;
}
