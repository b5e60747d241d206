/*
 * Detaches a tile object's rules and stops their job.
 */
namespace Vorn.Controller;

public sealed class BehaviourUnregisterTileObjectNotification
    : CustomControllerNotification<BehaviourUnregisterTileObjectNotification>
{
    public required TileObjectItem TileObjectItem;
}
