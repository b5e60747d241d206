namespace Vorn.Controller;

/// <summary>Forgets what was lent or promised with an item: the player keeps the one and never gets the other.</summary>
public sealed class PlayerDismissRewardsNotification : CustomControllerNotification<PlayerDismissRewardsNotification>
{
    public required RootItem ParentItem;

    public bool DoNotNotify;

    /// <summary>The sender commits.</summary>
    public bool Silent;
}
