namespace Tormelin;

/// <summary>Calls a player back who has minimised the game: each day, and when the last of his long productions ends.</summary>
public sealed class SystemReminderMediator(ScenicServiceReminder? reminder, TimeProvider clock) : ScenicMediator<SystemReminderMediator>
{
    private const int DailyReminderId = 101, HarvestReminderId = 102;

    // In seconds.
    private const int Day = 86_400, ShortProduction = 840, ShortWait = 900;

    /// <summary>When the harvest reminder falls due; 0 without one.</summary>
    private long eventProduceTimeFull;

    private bool dirty;

    public override void Load()
    {
        if (reminder is not null)
        {
            RefreshDailyReminder(reminder);
            View.RegisterObserver(this, [PlayfieldTileObjectViewStateChangedNotification.ID, ScenicFocusLostOrShuttingDownNotification.ID]);
        }

        base.Load();
    }

    public override void HandleNotification(IViewNotification notification)
    {
        switch (notification)
        {
            case PlayfieldTileObjectViewStateChangedNotification
            {
                TileObjectItem.ViewState: TileObjectViewState.Producing or TileObjectViewState.WaitForHarvestFull,
            }:
                dirty = true;
                break;
            case ScenicFocusLostOrShuttingDownNotification when dirty:
                dirty = false;
                UpdateHarvestReminder(reminder!);
                break;
        }
    }

    /// <summary>The harvest reminder is cancelled with it.</summary>
    private void RefreshDailyReminder(ScenicServiceReminder service)
    {
        var texts = Facade.I18nManager;
        service.CancelAll();
        service.EnqueueReminderRepeating(
            texts.GetFormatted("reminder_daily_title"), texts.GetText("reminder_daily_message"), Day, Day, DailyReminderId);
    }

    private void UpdateHarvestReminder(ScenicServiceReminder service)
    {
        long latest = Facade.ItemManager.HarvestBuildings
            .Where(building => building.ViewState is TileObjectViewState.Producing or TileObjectViewState.WaitForHarvestHalf
                && building.CurrentProducerDefinition.ProduceTimeDuration > ShortProduction)
            .Select(building => building.ProduceTimeFinish).DefaultIfEmpty().Max();
        if (eventProduceTimeFull >= latest)
            return;

        RefreshDailyReminder(service);
        var wait = TimeSpan.FromTicks(latest - clock.GetUtcNow().UtcTicks);
        eventProduceTimeFull = wait.TotalSeconds > ShortWait ? latest : 0;
        if (eventProduceTimeFull == 0)
            return;

        var texts = Facade.I18nManager;
        service.EnqueueReminderOneTime(
            texts.GetFormatted("reminder_harvest_title"),
            texts.GetText("reminder_harvest_message"),
            (int)wait.TotalSeconds,
            HarvestReminderId);
    }
}
