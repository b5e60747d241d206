/*
 * Tells the views which event was handled for which actor; BehaviourProxy sends it.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class BehaviourFiredEventNotification : CustomViewNotification<BehaviourFiredEventNotification>
{
    public required IBehaviourActor BehaviourActor;

    public required IBehaviourTreeEvent BehaviourTreeEvent;
}
