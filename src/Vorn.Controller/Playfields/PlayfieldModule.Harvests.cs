/*
 * Pays out what a building has produced and takes orders for new productions. A harvest books the
 * scaled rewards first, then marks the building as harvested, tells the proxy and commits. An
 * order is checked, paid through ExecuteOffer and only then announced to the building's rules as
 * an event, which starts the production.
 */
using Common.Utility;

namespace Vorn.Controller;

public sealed partial class PlayfieldModule
{
    private void Harvest(PlayfieldHarvestBuildingHarvestNotification notification)
    {
        var building = notification.HarvestBuildingItem;
        Assertion.ArgumentNotNull(building, "harvestBuildingItem");
        var rewards = building.CurrentProducerDefinition.ProduceRewards;
        // Stays 0 for a producer without rewards; the proxy then hears of a harvest with factor 0.
        float factor = 0;
        if (!rewards.IsEmpty)
        {
            // A ratio of 0.4 counts as a partial harvest and pays with factor 0.4; from 1 on it
            // counts as a full one.
            factor = building.CalculateCurrentProductionRatio(World.CurrentTick);
            if (factor < 1)
                building.ProducePartialRewardedCount++;
            else
                building.ProduceRewardedCount++;
            Execute(new PlayerRewardsNotification { RewardDefinitions = rewards, Factor = factor, ParentItem = building });
        }

        building.ProduceRewarded = World.CurrentTick;
        // Counts harvests without rewards too, unlike the two counters above.
        building.ProduceRewardedSinceRepairCount++;
        proxy.HarvestHarvestBuilding(building, rewards, factor);
        UserProxy.Commit();
    }

    /// <summary>The parent produces, also to the offers of buildings that it has replaced.</summary>
    private void ExecuteHarvestBuildingProduceOffer(PlayfieldHarvestBuildingExecuteProduceOfferNotification notification)
    {
        var (offer, building) = (notification.OfferItem, notification.ParentHarvestBuildingItem);
        Assertion.ArgumentNotNull(offer, "offerItem");
        Assertion.ArgumentNotNull(building, "parentHarvestBuildingItem");
        CheckFamily(offer, Family.OfferProduce, "OfferItem has wrong family({0}).");
        // The offer is compared by definition, and the building's own offers count as well as
        // those of its children.
        if (!building.GetHarvestOffersWithChildren(Family.OfferProduce).Values
            .Any(offers => offers.Contains(offer.Definition)))
        {
            throw new InvalidOperationException("OfferItem is not valid for this type.");
        }

        // The order would be paid and then lost.
        if (building is not { ViewState: TileObjectViewState.Idle, ActionState: TileObjectActionState.Default })
            throw new InvalidOperationException("The building can't take an order now.");

        if (ExecuteOffer(offer).IsExecuted)
        {
            // The event goes to the building that stands there, while the producer inside it may
            // be a replaced one, whose definition then gives duration and yield.
            Execute(new BehaviourFireEventRegisteredNotification
            {
                BehaviourTreeEvent = new PlayfieldStartProductionEvent(notification.OfferHarvestBuildingItem ?? building),
                BehaviourActor = building,
            });
        }

        UserProxy.Commit();
    }
}
