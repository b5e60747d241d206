namespace Vorn.Controller;

/// <summary>Forgets what was paid for an item.</summary>
public sealed class PlayerTrustAccountClearNotification
    : CustomControllerNotification<PlayerTrustAccountClearNotification>
{
    public required RootItem ParentItem;
}
