namespace Vorn.Controller;

/// <summary>Takes an item away, with all that was lent with it, and gives its deposits back.</summary>
public sealed class PlayerDebitSingleNotification : CustomControllerNotification<PlayerDebitSingleNotification>
{
    public required uint ItemId;

    /// <summary>Counts for resources only; other items go as a whole.</summary>
    public long Amount = 1;

    /// <summary>The sender commits.</summary>
    public bool Silent;

    /// <summary>Hears whether everything that belongs to the item could be settled.</summary>
    public Action<bool>? Callback;
}
