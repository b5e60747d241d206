namespace Vorn.Controller;

/// <summary>Pays what was promised with an item.</summary>
public sealed class PlayerRewardUpfrontNotification : CustomControllerNotification<PlayerRewardUpfrontNotification>
{
    public required RootItem ParentItem;

    public bool Notify = true;
}
