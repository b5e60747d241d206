/*
 * Attaches rules to an order, unless it already has some.
 */
namespace Vorn.Controller;

public sealed class BehaviourRegisterDemandNotification
    : CustomControllerNotification<BehaviourRegisterDemandNotification>
{
    public required DemandItem DemandItem;

    public required IBehaviourContainer Behaviour;
}
