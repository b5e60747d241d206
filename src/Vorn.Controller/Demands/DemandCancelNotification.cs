namespace Vorn.Controller;

/// <summary>Tells the views that the player has given an order up.</summary>
public sealed class DemandCancelNotification : CustomControllerNotification<DemandCancelNotification>
{
    public required DemandItem DemandItem;
}
