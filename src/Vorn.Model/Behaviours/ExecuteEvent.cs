namespace Vorn.Model;

/// <summary>Carries out an item of the actor, such as a line of an order.</summary>
public sealed class ExecuteEvent : IBehaviourTreeEvent
{
    public RootItem? Item;
}
