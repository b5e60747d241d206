namespace Vorn.Model;

/// <summary>The first run of a tree for its actor.</summary>
public sealed class InitializeEvent : IBehaviourTreeEvent;
