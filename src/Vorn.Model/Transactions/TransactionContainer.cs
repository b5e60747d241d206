namespace Vorn.Model;

/// <summary>Goods handed to the player from outside the rules; with an id other than 0, once per world.</summary>
public sealed record TransactionContainer(long TransactionId, IReadOnlyList<TransactionItem> Items);
