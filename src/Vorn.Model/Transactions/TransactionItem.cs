namespace Vorn.Model;

/// <summary>One entry of a transaction. Its whole text is merged into every item that it books.</summary>
/// <param name="RepositoryId">Where booked items are stored; 0 for nowhere.</param>
public sealed record TransactionItem(uint DefinitionId, uint RepositoryId, long TransactionAmount, string Json)
{
    /// <summary>0 in what is read from a text: the id belongs to the container.</summary>
    public long TransactionId { get; init; }

    public override string ToString() => $"TransactionItem (DefinitionId: {DefinitionId}, RepositoryId: {RepositoryId}, "
        + $"TransactionId: {TransactionId}, TransactionAmount {TransactionAmount})";
}
