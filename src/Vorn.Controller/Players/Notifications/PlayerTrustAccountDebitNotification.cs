namespace Vorn.Controller;

/// <summary>Gives back what was paid for an item.</summary>
public sealed class PlayerTrustAccountDebitNotification
    : CustomControllerNotification<PlayerTrustAccountDebitNotification>
{
    public required RootItem ParentItem;
}
