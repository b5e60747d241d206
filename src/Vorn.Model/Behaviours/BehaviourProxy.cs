using Common.Mvc;

namespace Vorn.Model;

/// <summary>Tells the views which events the rule trees have handled.</summary>
public sealed class BehaviourProxy : CustomProxy<BehaviourProxy>, IBehaviourAnnouncer
{
    public void EventFired(IBehaviourActor actor, IBehaviourTreeEvent treeEvent) => SendNotification(
        new BehaviourFiredEventNotification { BehaviourActor = actor, BehaviourTreeEvent = treeEvent });
}
