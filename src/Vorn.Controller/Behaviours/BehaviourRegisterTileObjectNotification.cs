/*
 * Attaches rules to a tile object and runs them once immediately.
 */
namespace Vorn.Controller;

public sealed class BehaviourRegisterTileObjectNotification
    : CustomControllerNotification<BehaviourRegisterTileObjectNotification>
{
    public required TileObjectItem TileObjectItem;

    public required IBehaviourContainer Behaviour;
}
