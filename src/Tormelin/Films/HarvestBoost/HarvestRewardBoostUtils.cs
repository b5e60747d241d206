namespace Tormelin;

/// <summary>The boost points are what the production boost offer sells; the booster is a timer.</summary>
public static class HarvestRewardBoostUtils
{
    public static ResourceDefinition GetBoostPointDefinition(ItemManager itemManager, uint offerId) =>
        (ResourceDefinition)itemManager.Definitions.Offers[offerId]!.OfferedDefinition!;

    public static long GetBoostPointStockAmount(ItemManager itemManager, uint offerId) =>
        itemManager.Resources.GetStock(GetBoostPointDefinition(itemManager, offerId));

    /// <summary>The factor of the extra rewards.</summary>
    public static float GetCurrentBoostValue(ItemManager itemManager, uint offerId) =>
        GetBoostPointStockAmount(itemManager, offerId) / 100f;

    /// <summary>0 to 1, of the most points that a player can have.</summary>
    public static float GetBoostPointStockAmountRatio(ItemManager itemManager, uint offerId) =>
        GetBoostPointStockAmount(itemManager, offerId) / (float)GetBoostPointDefinition(itemManager, offerId).StockMaxLimit;

    public static bool IsBoostRunning(ItemManager itemManager, uint timerId) => itemManager.Timers.GetEntryByDefinition(timerId) != null;

    /// <summary>In ticks; 0 unless the timer runs.</summary>
    public static long GetRemainigTime(ItemManager itemManager, uint timerId) =>
        itemManager.Timers.GetEntryByDefinition(timerId) is { TimerTimeStarted: > 0, TimerTimeFinished: < 1 } timer
            ? timer.TimerTimeFinish - itemManager.CurrentTick
            : 0;
}
