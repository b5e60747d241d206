namespace Vorn.Controller;

/// <summary>Runs the actor's rules at once; without any the event is lost.</summary>
public sealed class BehaviourFireEventRegisteredNotification
    : CustomControllerNotification<BehaviourFireEventRegisteredNotification>
{
    public required IBehaviourActor BehaviourActor;

    public required IBehaviourTreeEvent BehaviourTreeEvent;
}
