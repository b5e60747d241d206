namespace Vorn.Scenic;

/// <summary>What goes on at a tile object just now: it is built, works, is repaired or torn down.</summary>
public static class TileObjectProcess
{
    /// <summary>How far it has come, from 0 to 1; none where nothing goes on.</summary>
    public static float? GetProgress(this TileObjectItem item, long now) => item.ViewState switch
    {
        TileObjectViewState.Constructing => item.CalculateCurrentConstructingRatio(now),
        TileObjectViewState.Destructing => item.CalculateCurrentDestructingRatio(now),
        TileObjectViewState.Repairing => (item as HarvestBuildingItem)?.CalculateCurrentRepairingRatio(now),
        TileObjectViewState.Producing or TileObjectViewState.WaitForHarvestHalf =>
            (item as HarvestBuildingItem)?.CalculateCurrentProductionRatio(now),
        _ => null,
    };
}
