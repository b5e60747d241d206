namespace Vorn.Controller;

public sealed class PlayerDebitListNotification : CustomControllerNotification<PlayerDebitListNotification>
{
    public required IReadOnlyCollection<uint> ItemIds;

    public long Amount = 1;

    /// <summary>The sender commits.</summary>
    public bool Silent;
}
