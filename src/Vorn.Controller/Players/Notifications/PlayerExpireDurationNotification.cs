namespace Vorn.Controller;

public sealed class PlayerExpireDurationNotification : CustomControllerNotification<PlayerExpireDurationNotification>
{
    public required RootItem Item;

    /// <summary>In seconds.</summary>
    public int Duration;

    /// <summary>The sender commits.</summary>
    public bool Silent;
}
