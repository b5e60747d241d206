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

    /// <summary>Whole seconds until its end.</summary>
    public static long GetSecondsLeft(this TileObjectItem item, long now)
    {
        long finish = item.ViewState switch
        {
            TileObjectViewState.Constructing => item.ConstructTimeFinish,
            TileObjectViewState.Destructing => item.DestructTimeFinish,
            TileObjectViewState.Repairing when item is HarvestBuildingItem building => building.RepairTimeFinish,
            TileObjectViewState.Producing or TileObjectViewState.WaitForHarvestHalf when item is HarvestBuildingItem building =>
                building.ProduceTimeFinish,
            _ => now,
        };
        return Math.Max(finish - now, 0) / TimeSpan.TicksPerSecond;
    }
}
