namespace Vorn.Controller;

/// <summary>An order was served once more.</summary>
public sealed class DemandIncreaseExecutedNotification
    : CustomControllerNotification<DemandIncreaseExecutedNotification>
{
    public required DemandItem DemandItem;
}
