using Common.Utility;

namespace Vorn.Controller;

/// <summary>A production was ordered and paid.</summary>
public sealed class PlayfieldStartProductionEvent : IBehaviourTreeEvent
{
    public PlayfieldStartProductionEvent(HarvestBuildingItem harvestBuildingItem)
    {
        Assertion.ArgumentNotNull(harvestBuildingItem, nameof(harvestBuildingItem));
        Producer = harvestBuildingItem;
    }

    /// <summary>The building whose definition gives the duration and the yield.</summary>
    public HarvestBuildingItem Producer { get; }
}
