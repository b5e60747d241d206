namespace Vorn.Controller;

public sealed class PlayerExpireFixedNotification : CustomControllerNotification<PlayerExpireFixedNotification>
{
    public required RootItem Item;

    /// <summary>A value below 1 stands for the current tick.</summary>
    public long ExpirationTick;

    /// <summary>The sender commits.</summary>
    public bool Silent;
}
