namespace Vorn.Model;

/// <summary>The player declines, or gives an order up.</summary>
public sealed class CancelEvent : IBehaviourTreeEvent;
