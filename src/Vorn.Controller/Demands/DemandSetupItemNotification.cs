namespace Vorn.Controller;

/// <summary>Completes an order: its lines, its times if it never had any, and the offers behind the lines.</summary>
public sealed class DemandSetupItemNotification : CustomControllerNotification<DemandSetupItemNotification>
{
    public required DemandItem DemandItem;

    /// <summary>Ticks during which the customer stays away.</summary>
    public long DemandAbsenceDuration;

    /// <summary>Ticks during which the order can be served.</summary>
    public long DemandRunningDuration;
}
