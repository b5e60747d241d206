/*
 * Detaches a land's rules, so later events no longer reach them.
 */
namespace Vorn.Controller;

public sealed class BehaviourUnregisterPlayfieldZoneNotification
    : CustomControllerNotification<BehaviourUnregisterPlayfieldZoneNotification>
{
    public required PlayfieldZoneItem PlayfieldZoneItem;
}
