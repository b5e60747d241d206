/*
 * Detaches an order's rules; without any, nothing happens.
 */
namespace Vorn.Controller;

public sealed class BehaviourUnregisterDemandNotification
    : CustomControllerNotification<BehaviourUnregisterDemandNotification>
{
    public required DemandItem DemandItem;
}
