namespace Vorn.Controller;

/// <summary>One run of a tile object's rules.</summary>
/// <param name="Event">Nothing when only time has passed.</param>
public readonly record struct TileObjectBehaviourContext(TileObjectItem TileObjectItem, IBehaviourTreeEvent? Event)
    : IBehaviourContext
{
    public HarvestBuildingItem HarvestBuildingItem => (HarvestBuildingItem)TileObjectItem;

    public long CurrentTick => TileObjectItem.Manager!.CurrentTick;
}
