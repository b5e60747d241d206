namespace Vorn.Controller;

/// <summary>Runs the given rules for the event, whatever rules the actor has.</summary>
public sealed class BehaviourFireEventUnregisteredNotification
    : CustomControllerNotification<BehaviourFireEventUnregisteredNotification>
{
    public required IBehaviourActor BehaviourActor;

    /// <summary>Nothing for a plain tick.</summary>
    public IBehaviourTreeEvent? BehaviourTreeEvent;

    public required IBehaviourContainer BehaviourContainer;
}
