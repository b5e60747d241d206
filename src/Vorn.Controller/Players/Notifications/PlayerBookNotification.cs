namespace Vorn.Controller;

/// <summary>Gives the player an amount of a resource, or so many new items.</summary>
public sealed class PlayerBookNotification : CustomControllerNotification<PlayerBookNotification>
{
    public required uint DefinitionId;

    public long Amount = 1;

    /// <summary>The sender commits.</summary>
    public bool Silent;

    /// <summary>Gets the booked items, and behind them all that was lent with them.</summary>
    public Action<IReadOnlyList<RootItem>>? Callback;

    /// <summary>When the items expire; 0 for never.</summary>
    public long ExpirationTick;
}
