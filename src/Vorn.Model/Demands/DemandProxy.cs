/*
 * Announces what happens to customers' orders by sending one notification for each call. Creating,
 * canceling and expiring are only announced, so a caller that wants the order's ViewState to
 * follow must also call SetViewState.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class DemandProxy : CustomProxy<DemandProxy>
{
    public void CreatedDemand(DemandItem item) => SendNotification(new DemandCreatedNotification { DemandItem = item });

    public void Cancel(DemandItem item)
    {
        ArgumentNullException.ThrowIfNull(item);
        SendNotification(new DemandCanceledNotification { DemandItem = item });
    }

    public void SetExpired(DemandItem item)
    {
        ArgumentNullException.ThrowIfNull(item);
        SendNotification(new DemandExpiredNotification { DemandItem = item });
    }

    public void IncreaseExecutedCount(DemandItem item)
    {
        ArgumentNullException.ThrowIfNull(item);
        // Raised before sending, so that receivers read the new count.
        item.DemandExecutedCount++;
        SendNotification(new DemandExecutedIncreasedNotification { DemandItem = item });
    }

    /// <summary>Announced also when the state stays.</summary>
    public void SetViewState(DemandItem item, DemandViewState viewState)
    {
        ArgumentNullException.ThrowIfNull(item);
        // Kept before the overwrite; the item itself no longer knows its former state when the
        // notification goes out.
        var previous = item.ViewState;
        item.ViewState = viewState;
        SendNotification(new DemandViewStateChangedNotification { DemandItem = item, PreviousViewState = previous });
    }
}
