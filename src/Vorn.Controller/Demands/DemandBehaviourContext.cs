namespace Vorn.Controller;

/// <summary>One run of an order's rules.</summary>
/// <param name="Event">Nothing when only time has passed.</param>
public readonly record struct DemandBehaviourContext(DemandItem DemandItem, IBehaviourTreeEvent? Event)
    : IBehaviourContext
{
    public long CurrentTick => DemandItem.Manager!.CurrentTick;
}
