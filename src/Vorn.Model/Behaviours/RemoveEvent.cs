namespace Vorn.Model;

/// <summary>The player removes the actor; for a building, that starts its demolition.</summary>
public sealed class RemoveEvent : IBehaviourTreeEvent;
