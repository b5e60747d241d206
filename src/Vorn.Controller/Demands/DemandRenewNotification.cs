namespace Vorn.Controller;

/// <summary>Replaces an order that has ended by the next one.</summary>
public sealed class DemandRenewNotification : CustomControllerNotification<DemandRenewNotification>
{
    public required DemandItem DemandItem;

    /// <summary>Ticks during which the customer stays away.</summary>
    public long DemandAbsenceDuration;

    /// <summary>Ticks during which the order can be served.</summary>
    public long DemandRunningDuration;
}
