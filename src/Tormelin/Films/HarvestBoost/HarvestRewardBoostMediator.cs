namespace Tormelin;

/// <summary>Pays the coins of each harvest once more, by as many per cent as the player has boost points.</summary>
public sealed class HarvestRewardBoostMediator(uint productionBoostOfferDefinitionId, UpdateHandler updateHandler)
    : ScenicMediator<HarvestRewardBoostMediator>
{
    private const float DelaySeconds = 0.5f;

    public override void OnRegister() => View.RegisterObserver(this, [HarvestBuildingHarvestedNotification.ID]);

    public override void HandleNotification(IViewNotification notification)
    {
        float factor = HarvestRewardBoostUtils.GetCurrentBoostValue(Facade.ItemManager, productionBoostOfferDefinitionId);
        if (notification is not HarvestBuildingHarvestedNotification harvest || factor == 0)
            return;

        foreach (var reward in harvest.Rewards.Where(reward => reward.GainDefinitionId == KnownIds.SoftCurrency))
        {
            var extra = new PlayerRewardsNotification
            {
                RewardDefinitions = [reward],
                Factor = factor,
                ParentItem = harvest.HarvestBuildingItem,
            };
            updateHandler.RegisterOneShot(_ => Controller.ExecuteCommand(extra), DelaySeconds);
        }
    }
}
