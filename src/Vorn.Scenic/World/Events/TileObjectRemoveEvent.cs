using Common.Tree;

namespace Vorn.Scenic;

/// <summary>The tile object leaves the playfield.</summary>
public sealed record TileObjectRemoveEvent : IBehaviourTreeEvent;
