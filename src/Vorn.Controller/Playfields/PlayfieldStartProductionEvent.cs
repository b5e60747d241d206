namespace Vorn.Controller;

/// <summary>A production was ordered and paid.</summary>
/// <param name="producer">The building whose definition gives the duration and the yield.</param>
public sealed class PlayfieldStartProductionEvent(HarvestBuildingItem producer) : IBehaviourTreeEvent
{
    public HarvestBuildingItem Producer => producer;
}
