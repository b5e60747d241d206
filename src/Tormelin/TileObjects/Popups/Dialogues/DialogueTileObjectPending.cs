/*
 * Shows a running job's countdown and the boosts that shorten it. Popup decides which finish time
 * and which ratio of the tile object are read, so both switches must cover the same kinds.
 */
namespace Tormelin;

/// <summary>Something that is being built, torn down or repaired: "timer_seconds", and boosts that get cheaper as it goes on.</summary>
public sealed class DialogueTileObjectPending : DialogueTileObjectBase
{
    public PopupType Popup;

    public enum PopupType
    {
        Constructing = 0,
        Destructing = 1,
        Repairing = 2,
    }

    public override void SetTileObjectItems(IEnumerable<TileObjectItem> items)
    {
        base.SetTileObjectItems(items);
        // The function is called whenever a text asks, so it reads the finish time of that moment.
        CollectCountdown(() => (Popup, TileObjectItem) switch
        {
            (PopupType.Constructing, { } item) => item.ConstructTimeFinish,
            (PopupType.Destructing, { } item) => item.DestructTimeFinish,
            (PopupType.Repairing, HarvestBuildingItem building) => building.RepairTimeFinish,
            _ => 0,
        });
    }

    /// <summary>
    /// The price of a boost is worked out from the share still left, 1 minus this value: at 0.75
    /// that is 0.25. The fallback of 1 leaves a share of 0.
    /// </summary>
    public override float GetProgress() => (Popup, TileObjectItem) switch
    {
        (PopupType.Constructing, { } item) => item.CalculateCurrentConstructingRatio(CurrentTick),
        (PopupType.Destructing, { } item) => item.CalculateCurrentDestructingRatio(CurrentTick),
        (PopupType.Repairing, HarvestBuildingItem building) => building.CalculateCurrentRepairingRatio(CurrentTick),
        _ => 1,
    };

    protected override void Collect() => CollectBoosts(dynamic: true);
}
