namespace Vorn.Controller;

public sealed partial class PlayerModule
{
    /// <summary>The clock may be behind for a moment, which must cost neither an order nor the well's row of days.</summary>
    private const long MostAhead = 7 * TimeSpan.TicksPerDay;

    private void UpdateTick(float deltaTime)
    {
        long before = PlayerProxy.ItemManager.CurrentTick;
        PlayerProxy.UpdateTick(getTick());
        if (PlayerProxy.ItemManager.CurrentTick >= before)
            return;

        // Somebody has put the clock right.
        PlayerProxy.Lock();
        try
        {
            ShortenWaits();
            PlayerProxy.Commit();
        }
        finally
        {
            PlayerProxy.Unlock();
        }
    }

    /// <summary>
    /// No wait is longer than its whole length, unless the clock was ahead when it began. Then it begins now, or the player might
    /// wait for years.
    /// </summary>
    private void ShortenWaits()
    {
        long now = World.CurrentTick;
        foreach (var item in World.TileObjects.GetSnapshot())
        {
            if (Shorten(item.ConstructTimeFinish, item.Definition.ConstructTimeDuration) is { } built)
                item.ConstructTimeFinish = built;
            if (Shorten(item.DestructTimeFinish, item.Definition.DestructTimeDuration) is { } removed)
                item.DestructTimeFinish = removed;
            if (item is not HarvestBuildingItem building)
                continue;
            if (Shorten(building.ProduceTimeFinish, building.CurrentProducerDefinition.ProduceTimeDuration) is { } produced)
                building.ProduceTimeFinish = produced;
            if (Shorten(building.RepairTimeFinish, building.Definition.RepairTimeDuration) is { } repaired)
                building.RepairTimeFinish = repaired;
        }

        foreach (var quest in World.Quests.GetSnapshot())
        {
            long late = quest.QuestTimeStart - GameTime.AddSeconds(now, quest.Definition.QuestStartDelay);
            if (late <= 0)
                continue;
            quest.QuestTimeStart -= late;
            if (quest.QuestTimeFinish > 0)
                quest.QuestTimeFinish -= late;
        }

        foreach (var demand in World.Demands.GetSnapshot())
        {
            if (demand.DemandTimeStart - demand.DemandAbsenceDuration <= now + MostAhead)
                continue;
            demand.DemandAbsenceTimeStarted = Math.Min(demand.DemandAbsenceTimeStarted, now);
            demand.DemandTimeStart = now + demand.DemandAbsenceDuration;
            demand.DemandTimeFinish = demand.DemandTimeStart + demand.DemandRunningDuration;
        }

        foreach (var timer in World.Timers.GetSnapshot())
        {
            if (Shorten(timer.TimerTimeFinish, timer.Definition.Duration) is { } ended)
                timer.TimerTimeFinish = ended;
        }

        // Festive days among them may have to end, and to come again.
        foreach (var record in World.TransactionHistories.GetSnapshot())
        {
            if (record.TransactionBooked > now)
                record.TransactionBooked = TransactionHistoryItem.BookedAhead;
        }

        long? Shorten(long finish, float seconds) =>
            GameTime.AddSeconds(now, Math.Max(0, seconds)) is var latest && latest < finish ? latest : null;
    }
}
