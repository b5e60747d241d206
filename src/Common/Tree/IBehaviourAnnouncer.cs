namespace Common.Tree;

/// <summary>Tells the view that an actor has handled an event.</summary>
public interface IBehaviourAnnouncer
{
    void EventFired(IBehaviourActor actor, IBehaviourTreeEvent treeEvent);
}
