namespace Vorn.Controller;

public sealed class PlayerExpireFixedNotification : CustomControllerNotification<PlayerExpireFixedNotification>
{
    public required RootItem Item;

    /// <summary>Below 1 for now.</summary>
    public long ExpirationTick;

    /// <summary>The sender commits.</summary>
    public bool Silent;
}
