/*
 * Wraps child nodes in tests, so that a tree can decide by the state of the tile object or by the
 * event of the current run. Tests of the object go mostly through Has and read Item; tests of the
 * event are static and read the context through the small helpers at the end, which give null for
 * any other kind of context. Two tests ask the rules instead: they have offers created through
 * Controller and compare the states that come back in the callback. Nothing is cached, so each run
 * judges anew.
 */
using Common.Tree;
using static Vorn.Scenic.TileObjectBehaviourTreeEventType;
using Node = Common.Tree.Composite<object>;

namespace Vorn.Scenic;

/// <remarks>Here: what nodes ask about the tile object and about the event.</remarks>
public partial class TileObjectCompositeBaseView
{
    protected Node IsCurrentViewStateDecorator(TileObjectViewState state, Node child) => Has(item => item.ViewState == state, child);

    protected Node IsCurrentViewStateDecoratorContinue(TileObjectViewState state, Node child) =>
        new DecoratorContinue(_ => Item.ViewState == state, child);

    protected Node HasViewStateDecorator(TileObjectViewState viewState, Node child) => IsCurrentViewStateDecorator(viewState, child);

    /// <summary>
    /// Runs the child if the state is none of those listed; an empty list lets every state through.
    /// </summary>
    protected Node HasNotViewStateDecorator(TileObjectViewState[] viewStates, Node child) =>
        Has(item => !viewStates.Contains(item.ViewState), child);

    protected Node IsProducingDecorator(Node child) => Has(IsProducing, child);

    /// <summary>It does not produce.</summary>
    protected Node IsCurrentViewStatePassiveDecorator(Node child) => Has(item => !IsProducing(item), child);

    /// <summary>
    /// Through this node an object waiting for its harvest consumes every event, also those that
    /// the child does not handle. Has would build a Decorator instead and change which later nodes
    /// get their turn.
    /// </summary>
    protected Node IsProducingFinishedCondition(Node child) =>
        new Condition(_ => Item.ViewState == TileObjectViewState.WaitForHarvestFull, child);

    /// <summary>
    /// A Condition for the same reason as in IsProducingFinishedCondition: waiting for repair
    /// consumes every event.
    /// </summary>
    protected Node IsWaitForRepairCondition(Node child) => new Condition(_ => Item.ViewState == TileObjectViewState.WaitForRepair, child);

    protected Node IsCurrentActionStateDecorator(TileObjectActionState state, Node child) => Has(item => item.ActionState == state, child);

    /// <summary>
    /// Without a previous state in the event the helper gives null, which equals no state, so the
    /// child does not run for taps or notifications.
    /// </summary>
    protected static Node IsPreviousViewStateDecorator(TileObjectViewState state, Node child) =>
        new Decorator(context => GetPreviousViewState(context) == state, child);

    protected static Node IsPreviousViewStateDecoratorContinue(TileObjectViewState state, Node child) =>
        new DecoratorContinue(context => GetPreviousViewState(context) == state, child);

    /// <summary>
    /// The test for a value is needed: in C# null != state is true, so without it a tap, which
    /// carries no previous state, would count as having left some other state.
    /// </summary>
    protected static Node IsPreviousViewStateNotDecorator(TileObjectViewState state, Node child) =>
        new Decorator(context => GetPreviousViewState(context) is { } previous && previous != state, child);

    protected static Node IsPreviousViewStateNotDecoratorContinue(TileObjectViewState state, Node child) =>
        new DecoratorContinue(context => GetPreviousViewState(context) is { } previous && previous != state, child);

    /// <summary>It has just left this state.</summary>
    protected static Node HasEventViewStateDecorator(TileObjectViewState viewState, Node child) =>
        ViewStateChanged(IsPreviousViewStateDecorator(viewState, child));

    /// <summary>
    /// The type of the context is tested first, as the same tree also receives notifications and
    /// other events, which have no event type.
    /// </summary>
    protected static Node IsEventOfTypeDecorator(TileObjectBehaviourTreeEventType eventType, Node child) =>
        new Decorator(context => context is TileObjectBehaviourTreeEvent treeEvent && treeEvent.Event == eventType, child);

    protected static Node IsBehaviourTreeEventDecorator(Node child) =>
        new Decorator(context => context is TileObjectBehaviourTreeEvent, child);

    protected static Node IsRemoveEventDecorator(Node child) => new Decorator(context => context is TileObjectRemoveEvent, child);

    /// <summary>The offers were created for this tile object.</summary>
    protected Node IsCreatedOfferItemsParentDecorator(Node child) =>
        new Decorator(context => Item.Equals(GetCreatedOffers(context)?.Owner), child);

    /// <summary>It is to stand elsewhere than now.</summary>
    protected Node IsItemChangedDecoratorContinue(Node child) => new DecoratorContinue(
        context => context is TileObjectPlaceEvent place
            && Item.HasChanged(place.PositionTileX, place.PositionTileZ, place.Rotation, place.PlayfieldItem),
        child);

    protected Node IsDefinitionId(uint id, Node child) => Has(item => item.Definition.Id == id, child);

    protected Node IsAssetNameDecorator(string[] assets, Node child) => Has(item => assets.Contains(item.Definition.Asset), child);

    /// <summary>
    /// Uses each size as both minimum and maximum, so only the exact size passes.
    /// </summary>
    protected Node IsTileDimensionDecorator(uint width, uint depth, Node child) =>
        IsTileDimensionRangeDecorator(width, width, depth, depth, child);

    /// <summary>
    /// All four bounds are inclusive, and both directions must fit. With 2 to 10 each way, 2 by 10
    /// passes, while 1 by 4 and 11 by 11 fail. The size comes from the definition, so turning the
    /// object does not matter.
    /// </summary>
    protected Node IsTileDimensionRangeDecorator(uint minWidth, uint maxWidth, uint minDepth, uint maxDepth, Node child) => Has(
        item => item.Definition.DimensionTileWidth >= minWidth && item.Definition.DimensionTileWidth <= maxWidth
            && item.Definition.DimensionTileDepth >= minDepth && item.Definition.DimensionTileDepth <= maxDepth,
        child);

    /// <summary>
    /// Chooses on each run. Unlike a decorator it has a node for both answers.
    /// </summary>
    protected Node HasConstructAssetChoice(Node success, Node failure) =>
        new Choice(_ => Item.GetConstructAsset() != null, success, failure);

    /// <summary>
    /// One replaced item is enough to make a construction an upgrade; a new building has none.
    /// </summary>
    protected Node IsUpgradingDecorator(Node child) => HasUpgradeFromItemsMinDecorator(1, child);

    protected Node HasUpgradeFromItemsMinDecorator(int amountMin, Node child) =>
        Has(item => item.UpgradeFromItems.Count >= amountMin, child);

    /// <summary>
    /// The name must match exactly. Items other than harvest buildings have no rewards here, so the
    /// child does not run for them.
    /// </summary>
    protected Node HasProduceRewardDecorator(string asset, Node child) =>
        Has(_ => GetProduceRewards().Any(reward => reward.GainDefinition?.Asset == asset), child);

    /// <summary>More than a tenth of the cycle is over.</summary>
    protected Node HasProducedMinimumRewardDecorator(Node child) => Has(
        item =>
        {
            // The cast makes this a test for harvest buildings only; another item throws. Just the
            // finish is stored, so the start is reckoned back from it: with a duration of 600
            // seconds and a finish at T, the start is T - 600 and the child runs once the current
            // tick is past T - 540. Exactly at T - 540 it does not yet run.
            var building = (HarvestBuildingItem)item;
            float duration = building.CurrentProducerDefinition.ProduceTimeDuration;
            long start = GameTime.AddSeconds(building.ProduceTimeFinish, -duration);
            return Facade.ItemManager.CurrentTick > GameTime.AddSeconds(start, duration * 0.1f);
        },
        child);

    /// <summary>The next step is the finished building.</summary>
    protected Node HasNoneBuildingSiteOffersDecorator(Node child) => Has(
        item => item.Definition.GetOwningOffersByFamily(Family.OfferConstruct).Any(offer =>
            offer.OfferedDefinition is { Family: not (Family.TileObjectBuildingSites or Family.TileObjectBuildingSiteStatic) }),
        child);

    /// <summary>One of its upgrades is in one of these states now.</summary>
    protected Node HasUpgradeOfferCondition(OfferState[] includeOfferStates, Node child) => new Condition(
        _ =>
        {
            bool isIncluded = false;
            // The answer is read directly after the command, so the callback has to run before
            // ExecuteCommand returns. If it does not run, the result stays false.
            Controller.ExecuteCommand(new OfferCreateListNotification
            {
                Definitions = Item.Definition.GetOwningOffersByFamily(Family.OfferConstruct),
                Callback = offers => isIncluded = offers.Any(offer => includeOfferStates.Contains(offer.State)),
            });
            return isIncluded;
        },
        child);

    protected Node IsOfferStateChoice(uint offerId, OfferState offerState, Node success, Node failure) => new Choice(
        _ =>
        {
            // Stays null if the id is unknown or no offer comes back. Null equals no state, so the
            // failure node is then chosen.
            OfferItem? created = null;
            if (Item.Definition.Manager!.Offers[offerId] is { } definition)
            {
                // As above, the callback has to be done when ExecuteCommand returns, because
                // created is read next.
                Controller.ExecuteCommand(
                    new OfferCreateSingleNotification { Definition = definition, Callback = offer => created = offer });
            }

            return created?.State == offerState;
        },
        success,
        failure);

    protected Node IsInsideOwningPlayfieldZonesDecorator(Node child) =>
        Has(item => item.IsPartlyInsideOwningPlayfieldZones(ActivePlayfield), child);

    /// <summary>
    /// The harvest can be half ready while production goes on, so both states count.
    /// WaitForHarvestFull does not: production is over then.
    /// </summary>
    private static bool IsProducing(TileObjectItem item) =>
        item.ViewState is TileObjectViewState.WaitForHarvestHalf or TileObjectViewState.Producing;

    /// <summary>
    /// A change of state carries the state that was left as its Content; the new one is already in
    /// Item. Other events and contents give null.
    /// </summary>
    private static TileObjectViewState? GetPreviousViewState(object context) =>
        (context as TileObjectBehaviourTreeEvent)?.Content as TileObjectViewState?;

    /// <summary>
    /// Gives null unless the context is a notification that wraps created offers, so callers go on
    /// with "?.".
    /// </summary>
    private static OfferCreatedNotification? GetCreatedOffers(object context) =>
        (context as NotificationEvent)?.Notification as OfferCreatedNotification;

    /// <summary>
    /// The enum needs its full name here, because inside this class the plain name means this
    /// method.
    /// </summary>
    private static Node ViewStateChanged(Node child) => IsEventOfTypeDecorator(TileObjectBehaviourTreeEventType.ViewStateChanged, child);

    /// <summary>
    /// A tap that should lead to something arrives as Focused. Selected is a different event, to
    /// which only the select effect answers.
    /// </summary>
    private static Node Tapped(Node child) => IsEventOfTypeDecorator(Focused, child);

    /// <summary>
    /// Item is read inside the lambda, on each run. SharedComposite puts another tile object into
    /// the same tree before a run, so an item captured while building the tree would be the wrong
    /// one.
    /// </summary>
    private Decorator Has(Func<TileObjectItem, bool> test, Node child) => new(_ => test(Item), child);

    /// <summary>
    /// An item that is no harvest building gives an empty sequence, which lets the icon and reward
    /// tests run for every kind of tile object.
    /// </summary>
    private IEnumerable<RewardDefinition> GetProduceRewards() =>
        (Item as HarvestBuildingItem)?.CurrentProducerDefinition.ProduceRewards.GetPublic(Facade.ItemManager) ?? [];
}
