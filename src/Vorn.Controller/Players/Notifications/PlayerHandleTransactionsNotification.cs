namespace Vorn.Controller;

/// <summary>Books the waiting transactions of a group, each of them once per world.</summary>
public sealed class PlayerHandleTransactionsNotification
    : CustomControllerNotification<PlayerHandleTransactionsNotification>
{
    public required string TransactionGroup;

    /// <summary>When the booked items expire; 0 for never.</summary>
    public long ExpirationTick;

    public bool SkipProgressScore;
}
