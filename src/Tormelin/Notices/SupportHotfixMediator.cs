using Common.Collection;

namespace Tormelin;

/// <summary>Ends waits that are stuck, when a code has brought the player one of two markers.</summary>
public sealed class SupportHotfixMediator : ScenicMediator<SupportHotfixMediator>
{
    private const long LongWait = 7 * TimeSpan.TicksPerDay;

    /// <summary>How many markers of each kind were acted upon in this run.</summary>
    private readonly SafeDictionary<CampaignFloatingDefinition, int> cached = [];

    public override void OnRegister() => View.RegisterObserver(this, [UserUpdateManagerEntryNotification.ID]);

    public override void HandleNotification(IViewNotification notification)
    {
        if (notification is not UserUpdateManagerEntryNotification update
            || !update.AffectedItemTypes.Contains(typeof(CampaignFloatingItem)))
        {
            return;
        }

        if (RepeatTrigger(KnownIds.SupportFinishAll) > 0)
            FixTileObjectFinishTimes(0);
        if (RepeatTrigger(KnownIds.SupportFinishLong) > 0)
            FixTileObjectFinishTimes(LongWait);
    }

    /// <returns>How many markers are new.</returns>
    private int RepeatTrigger(uint definitionId)
    {
        if (Facade.DefinitionManager.CampaignsFloating[definitionId] is not { } definition)
            return 0;

        cached.TryGetValue(definition, out int known);
        int count = Facade.ItemManager.CampaignsFloating.GetEntriesByDefinition(definition, includeArchive: false).Length;
        if (known >= count)
            return 0;

        cached[definition] = count;
        return count - known;
    }

    /// <summary>Whatever would end later than the delay allows ends now.</summary>
    private void FixTileObjectFinishTimes(long delay)
    {
        long now = Facade.ItemManager.CurrentTick, limit = now + delay;
        foreach (var item in Facade.ItemManager.TileObjects)
        {
            if (item.ConstructTimeFinish > limit)
                item.ConstructTimeFinish = now;
            if (item.DestructTimeFinish > limit)
                item.DestructTimeFinish = now;
            if (item is not HarvestBuildingItem building)
                continue;

            if (building.RepairTimeFinish > limit)
                building.RepairTimeFinish = now;
            if (building.ProduceTimeFinish > limit)
                building.ProduceTimeFinish = now;
        }
    }
}
