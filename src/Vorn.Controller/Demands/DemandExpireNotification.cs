namespace Vorn.Controller;

/// <summary>Tells the views that an order was not served in time.</summary>
public sealed class DemandExpireNotification : CustomControllerNotification<DemandExpireNotification>
{
    public required DemandItem DemandItem;
}
