namespace Vorn.Model;

/// <summary>Proof that a transaction was booked, so that it never is again. It has no definition.</summary>
public sealed class TransactionHistoryItem : RootItem
{
    /// <summary>In place of a time: the clock was ahead, and the service has not told yet which days run now.</summary>
    public const long BookedAhead = -1;

    /// <summary>In place of a time: the clock was ahead, so what ended early comes again in its time.</summary>
    public const long MayComeAgain = 0;

    public new RootDefinition Definition =>
        base.Definition ?? throw new InvalidOperationException("This type does not have any definition.");

    [field: Property("P50")]
    public long TransactionId { get; set => Announce(Property.TransactionHistoryTransactionId, field = value); }

    /// <summary>When it was booked.</summary>
    [field: Property("P89")]
    public long TransactionBooked { get; set => Announce(Property.TransactionHistoryTransactionBooked, field = value); }

    /// <summary>How many of its entries were booked.</summary>
    [field: Property("P90")]
    public uint TransactionItemCount { get; set => Announce(Property.TransactionHistoryTransactionItemCount, field = value); }
}
