using Common.Tree;

namespace Vorn.Scenic;

/// <summary>For trees that want the new state with the event; those of this game read it from their item.</summary>
public sealed record TileObjectViewStateChangedEvent(TileObjectViewState State) : IBehaviourTreeEvent;
