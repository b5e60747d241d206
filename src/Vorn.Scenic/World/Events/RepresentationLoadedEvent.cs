using Common.Tree;

namespace Vorn.Scenic;

/// <summary>The item can be seen now.</summary>
public sealed record RepresentationLoadedEvent(RootItem Item) : IBehaviourTreeEvent;
