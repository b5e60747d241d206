/*
 * Gives the autobot's jobs their tools: measuring a task's progress, and building, upgrading,
 * collecting or destructing tile objects. A derived job overrides Tick and calls these. Most of
 * them look for an offer with FindPossible and then send a command through the parent mediator's
 * Controller, while Destruct goes through its View. A result of false or null means that nothing
 * was started, so a later Tick can try again. The class has no fields of its own; progress is read
 * afresh from the world each time.
 */
using Common.Tree;
using static Vorn.Model.TileObjectViewState;

namespace Tormelin;

/// <summary>Works at one task, by the notifications that a player's taps would lead to. What fails is tried at the next tick.</summary>
public abstract class AutobotTaskJobBase(IScenicModuleMediator parentMediator, TaskDefinition taskDefinition, QuestItem questItem)
{
    protected TaskDefinition TaskDefinition => taskDefinition;

    /// <summary>
    /// Observed definitions of other kinds are dropped.
    /// </summary>
    protected IEnumerable<TileObjectDefinition> ObservedDefinitions => taskDefinition.ObserveDefinitions.OfType<TileObjectDefinition>();

    /// <summary>
    /// Can fall below zero: with a minimum of 3 and a progress of 5 it is -2.
    /// </summary>
    protected long Missing => GetTotalProgress() - GetCurrentProgress();

    /// <summary>
    /// Reached through the quest, which must therefore belong to a manager.
    /// </summary>
    private ItemManager World => questItem.Manager!;

    /// <summary>
    /// Called on each change that the mediator hears, so an override must cope with work from an
    /// earlier tick that is still under way.
    /// </summary>
    public virtual void Tick()
    {
    }

    /// <summary>
    /// The quest decides, not the progress: Missing may be 0 while the quest has yet to list the
    /// task.
    /// </summary>
    public bool IsFinished() => questItem.FinishedTaskIds.Contains(taskDefinition.Id);

    protected long GetTotalProgress() => taskDefinition.ObserveMinimumAmount;

    /// <summary>
    /// The second argument is the time from which progress counts. Without IsFutureCheck that is
    /// the beginning of time; otherwise it is the quest's start or, before the quest is accepted,
    /// the current tick.
    /// </summary>
    protected long GetCurrentProgress() => taskDefinition.GetPropertyTotal(
        World, !taskDefinition.IsFutureCheck ? long.MinValue : questItem.IsAccepted() ? questItem.QuestTimeStart : World.CurrentTick);

    protected PlayfieldItem GetActivePlayfield() => parentMediator.Model.RequireProxy<PlayfieldProxy>().ActivePlayfield!;

    /// <returns>None if the player's land has no room.</returns>
    protected (int X, int Z)? GetNearestAvailableTile(TileObjectDefinition definition)
    {
        var playfield = GetActivePlayfield();
        // Returns the first fitting tile in scan order, without measuring distance: zone by zone,
        // then by rising x, then by rising z. Both bounds are included, so an area from 4 to 6
        // each way has nine tiles to try.
        foreach (var area in PlayfieldZoneDefinition.GetOwningZonesDefinitions(World).Select(zone => zone.Area))
        {
            for (int x = area.MinX; x <= area.MaxX; x++)
            {
                for (int z = area.MinZ; z <= area.MaxZ; z++)
                {
                    if (definition.CheckIsTileObjectPlaceableAndCompleteInside(playfield, x, z))
                        return (x, z);
                }
            }
        }

        return null;
    }

    protected bool ConstructFromShop(TileObjectDefinition definition)
    {
        var offers = World.Definitions.Offers.GetEntriesByFamily(Family.OfferShop).Where(offer => offer.OfferedDefinition == definition);
        // The offer is sought first, so the land is not searched for something that the player
        // cannot buy.
        if (FindPossible(offers) is not { } purchase || GetNearestAvailableTile(definition) is not { } tile)
            return false;

        Execute(new PlayfieldTileObjectPlaceOfferNotification
        {
            OfferItem = purchase,
            PlayfieldItem = GetActivePlayfield(),
            PositionTileX = tile.X,
            PositionTileZ = tile.Z,
        });
        // Means that the command was sent, not that the building is finished.
        return true;
    }

    /// <summary>Builds one if there is none.</summary>
    protected bool Upgrade(TileObjectDefinition definition)
    {
        var playfield = GetActivePlayfield();
        // Upgraded versions are found too, so an object that has already grown is not built a
        // second time.
        if (definition.GetItemOnPlayfield(playfield, includeUpgraded: true) is not { } item)
            return ConstructFromShop(definition);

        // The rules answer a level that has no room with an exception.
        var offers = item.Definition.GetOwningOffersByFamily(Family.OfferConstruct).Where(offer =>
            offer.OfferedDefinition is TileObjectDefinition next
            && next.CheckIsTileObjectPlaceable(playfield, item.PositionTileX, item.PositionTileZ, item));
        // The query over the offers runs only inside FindPossible, so an item that is not working
        // has no placement checked.
        if (!IsWorking(item) || FindPossible(offers) is not { } upgrade)
            return false;

        Execute(new PlayfieldTileObjectReplaceOfferNotification
        {
            OfferItem = upgrade,
            PlayfieldItem = playfield,
            ReplaceTileObjectItem = item,
        });
        return true;
    }

    /// <param name="boost">Pays gems for what is not ready yet.</param>
    protected bool Collect(TileObjectItem item, bool boost)
    {
        // The view state is read again after this. If the boost has taken effect by then, the same
        // call collects; if not, the result is false and a later tick does it.
        if (boost && item.ViewState == Producing)
            Boost(item);
        if (item.ViewState is not (WaitForHarvestHalf or WaitForHarvestFull))
            return false;

        Fire(item, new ApplyEvent());
        return true;
    }

    /// <param name="except">Those that were told already, and hear it only in the next frame.</param>
    /// <returns>The one that is being taken down, if any.</returns>
    protected TileObjectItem? Destruct(TileObjectDefinition definition, IEnumerable<TileObjectItem> except)
    {
        var playfield = GetActivePlayfield();
        // Stops at the first item that qualifies, so taking down three needs three calls, with the
        // earlier results passed in except.
        foreach (var item in definition.GetItemsOnPlayfield(playfield, includeUpgraded: true).Except(except).ToList())
        {
            if (IsWorking(item) && item.IsPartlyInsideOwningPlayfieldZones(playfield)
                && FindPossible(item.Definition.GetOwningOffersByFamily(Family.OfferDestruct)) is { } offer)
            {
                parentMediator.View.SendNotification(
                    new ScenicTileObjectFireEventNotification { Item = item, BehaviourTreeEvent = new ViewDestructEvent(offer) });
                return item;
            }
        }

        return null;
    }

    /// <summary>
    /// Upgrade and Destruct pass over an item in any other state.
    /// </summary>
    private static bool IsWorking(TileObjectItem item) => item.ViewState is WaitForHarvestHalf or WaitForHarvestFull or Idle or Producing;

    /// <summary>By the building's own offer, for the time that is left.</summary>
    private void Boost(TileObjectItem item)
    {
        // A building may be producing by another definition than its own, and the boost offer must
        // come from the one in use.
        var producer = (item as HarvestBuildingItem)?.CurrentProducerDefinition ?? item.Definition;
        // Without progress, or with progress of 1 or more, there is nothing left to boost. At a
        // progress of 0.75 the offer is created for a share of 0.25.
        if (item.GetProgress(World.CurrentTick) is not ({ } progress and < 1)
            || FindPossible(producer.GetOwningOffersByFamily(Family.OfferBoostProduce), 1 - progress) is not { } offer
            || offer.Definition.OfferedDefinition is not BoosterDefinition booster)
        {
            return;
        }

        // The boost is fired only from the callback, once the offer is reported as executed, so a
        // payment that does not go through speeds up nothing.
        Execute(new OfferExecuteNotification
        {
            OfferItem = offer,
            Owner = item,
            Callback = (isExecuted, _) =>
            {
                if (isExecuted)
                    Fire(item, new BoostEvent { BoostFactor = booster.BoostFactor });
            },
        });
    }

    /// <summary>The first that the player can have and pay for.</summary>
    private OfferItem? FindPossible(IEnumerable<OfferDefinition> offers, float share = 1)
    {
        // Filled by the callback, which must have run by the time the command returns, because the
        // state is read right after. An offer left from the previous round was not OK then, or the
        // loop would have ended.
        OfferItem? created = null;
        foreach (var definition in offers)
        {
            Execute(new OfferCreateSingleNotification { Definition = definition, Share = share, Callback = offer => created = offer });
            if (created?.State == OfferState.OK)
                return created;
        }

        return null;
    }

    private void Fire(TileObjectItem item, IBehaviourTreeEvent treeEvent) =>
        Execute(new BehaviourFireEventRegisteredNotification { BehaviourActor = item, BehaviourTreeEvent = treeEvent });

    private void Execute(IControllerNotification notification) => parentMediator.Controller.ExecuteCommand(notification);
}
