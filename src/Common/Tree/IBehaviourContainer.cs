using Common.Mvc;

namespace Common.Tree;

/// <summary>The rule trees of one kind of actor.</summary>
public interface IBehaviourContainer
{
    /// <param name="treeEvent">Nothing for a plain tick.</param>
    void Tick(IMvcHandler mvc, IBehaviourActor actor, IBehaviourTreeEvent? treeEvent);
}
