using Common.Tree;

namespace Vorn.Scenic;

/// <summary>One tick of a save-game tree.</summary>
public sealed class ProgressBehaviourContext(ProgressBehaviourActor actor, IBehaviourTreeEvent? treeEvent)
{
    public ProgressBehaviourActor Actor => actor;

    /// <summary>The player's answer, if there is one.</summary>
    public IBehaviourTreeEvent? Event => treeEvent;

    public bool IsEvent<T>()
        where T : IBehaviourTreeEvent => treeEvent?.GetType() == typeof(T);
}
