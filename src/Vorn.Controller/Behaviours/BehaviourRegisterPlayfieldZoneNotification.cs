/*
 * Attaches rules to a land, then refreshes quest buildings partly inside it.
 */
namespace Vorn.Controller;

public sealed class BehaviourRegisterPlayfieldZoneNotification
    : CustomControllerNotification<BehaviourRegisterPlayfieldZoneNotification>
{
    public required PlayfieldZoneItem PlayfieldZoneItem;

    public required IBehaviourContainer Behaviour;
}
