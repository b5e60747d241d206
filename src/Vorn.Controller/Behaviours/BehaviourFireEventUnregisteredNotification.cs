namespace Vorn.Controller;

/// <summary>Runs the given rules for the event, whatever rules the actor has.</summary>
public sealed class BehaviourFireEventUnregisteredNotification
    : CustomControllerNotification<BehaviourFireEventUnregisteredNotification>
{
    public required IBehaviourActor BehaviourActor;

    public required IBehaviourTreeEvent BehaviourTreeEvent;

    public required IBehaviourContainer BehaviourContainer;
}
