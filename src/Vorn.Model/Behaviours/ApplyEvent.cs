namespace Vorn.Model;

/// <summary>The player confirms what the actor offers: a harvest, a repair, a reward, a quest.</summary>
public sealed class ApplyEvent : IBehaviourTreeEvent;
