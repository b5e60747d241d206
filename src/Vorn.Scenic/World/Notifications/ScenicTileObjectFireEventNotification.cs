using Common.Tree;

namespace Vorn.Scenic;

/// <summary>Runs an event through the tree of a thing on the playfield.</summary>
public sealed class ScenicTileObjectFireEventNotification : CustomViewNotification<ScenicTileObjectFireEventNotification>
{
    public required RootItem Item;

    public required IBehaviourTreeEvent BehaviourTreeEvent;
}
