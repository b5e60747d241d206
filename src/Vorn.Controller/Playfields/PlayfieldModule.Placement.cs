/*
 * Puts objects on a playfield, moves them and takes them away. PlaceTileObject and
 * RemoveTileObject do the work without a commit, so that the offer handlers can use them as steps
 * of a larger change; Place and Remove add the commit. The proxy is told of a placement last, when
 * position and repository are already the new ones.
 */
namespace Vorn.Controller;

public sealed partial class PlayfieldModule
{
    private const string Blocked = "Cannot place this item here.";

    private void Create(PlayfieldTileObjectCreateNotification notification)
    {
        ArgumentNullException.ThrowIfNull(notification.Definition, "explicitNotification.Definition");
        proxy.CreateTileObject(notification.Definition, notification.Owner);
    }

    private void Place(PlayfieldTileObjectPlaceNotification notification)
    {
        PlaceTileObject(
            notification.TileObjectItem,
            notification.PlayfieldItem,
            notification.PositionTileX,
            notification.PositionTileZ,
            notification.Rotation);
        UserProxy.Commit();
        if (notification.SetBehaviour)
            SetTileObjectBehaviour(notification.TileObjectItem);
        PushScore(ProgressScoreWeight.Normal);
    }

    private void Remove(PlayfieldTileObjectRemoveNotification notification)
    {
        RemoveTileObject(notification.TileObjectItem);
        UserProxy.Commit();
    }

    /// <param name="playfield">Without one, the object stays on the playfield where it is.</param>
    /// <param name="replaced">The object in whose place this one comes.</param>
    private void PlaceTileObject(
        TileObjectItem tileObject, PlayfieldItem? playfield, int x, int z, byte rotation, TileObjectItem? replaced = null)
    {
        ArgumentNullException.ThrowIfNull(tileObject);
        if (tileObject.Scope != ItemManager.Scope.Permanent)
            throw new ArgumentException("Given item has wrong scope");

        // Null for an object that is in no repository yet, as opposed to one that is moved or
        // comes out of another stock.
        var previous = World.Repositories.FirstOrDefault(repository => repository.HasInStock(tileObject));
        // Without a given playfield, an object that lies in some other repository has no target,
        // and the placement fails.
        var target = playfield ?? previous as PlayfieldItem
            ?? throw new InvalidOperationException("TargetPlayfield is null or not a playfield.");
        if (!tileObject.CheckIsTileObjectPlaceable(target, x, z))
            throw new InvalidOperationException(Blocked);

        // Kept before they are overwritten, because the proxy announces a move together with the
        // place it started from.
        var (previousX, previousZ, previousRotation) =
            (tileObject.PositionTileX, tileObject.PositionTileZ, tileObject.Rotation);
        tileObject.PositionTileX = x;
        tileObject.PositionTileZ = z;
        tileObject.Rotation = rotation;
        // A move within the same playfield changes only position and rotation, so the repository
        // stays.
        if (target != previous)
            Execute(new PlayerSwitchRepositoryNotification { Item = tileObject, Target = target, Silent = true });
        // Moves count too, not only the first placement.
        tileObject.PlacedOnPlayfieldCount++;

        if (previous is null)
            proxy.HasPlaced(target, tileObject, replaced);
        else
            proxy.HasPlaced(target, tileObject, replaced, previous, previousX, previousZ, previousRotation);
    }

    private void RemoveTileObject(TileObjectItem tileObject)
    {
        ArgumentNullException.ThrowIfNull(tileObject);
        // The rules go first, so that they no longer run for an object that is being taken apart.
        // Then it leaves its repositories, and only then is it debited.
        Execute(new BehaviourUnregisterTileObjectNotification { TileObjectItem = tileObject });
        Execute(new PlayerRemoveFromRepositoriesNotification { Item = tileObject, Silent = true });
        Execute(new PlayerDebitSingleNotification { ItemId = tileObject.Id, Silent = true });
        // Widgets refer to their owner by id alone, so they are looked up and debited one by one;
        // otherwise they would remain without an owner.
        foreach (var widget in World.Widgets)
        {
            if (widget.WidgetOwnerItemId == tileObject.Id)
                Execute(new PlayerDebitSingleNotification { ItemId = widget.Id, Silent = true });
        }
    }
}
