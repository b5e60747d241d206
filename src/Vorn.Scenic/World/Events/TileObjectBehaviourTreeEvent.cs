using Common.Tree;

namespace Vorn.Scenic;

/// <summary>Something has changed about how a tile object is shown.</summary>
/// <param name="Content">The state before, or where the tile object was tapped.</param>
public sealed record TileObjectBehaviourTreeEvent(TileObjectBehaviourTreeEventType Event, object? Content = null) : IBehaviourTreeEvent;
