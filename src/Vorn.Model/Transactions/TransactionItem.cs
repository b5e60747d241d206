namespace Vorn.Model;

/// <summary>One entry of a transaction. Its whole text is merged into every item that it books.</summary>
/// <param name="RepositoryId">Where booked items are stored; 0 for nowhere.</param>
public sealed record TransactionItem(uint DefinitionId, uint RepositoryId, long TransactionAmount, string Json)
{
    public override string ToString() =>
        $"TransactionItem (DefinitionId: {DefinitionId}, RepositoryId: {RepositoryId}, Amount: {TransactionAmount})";
}
