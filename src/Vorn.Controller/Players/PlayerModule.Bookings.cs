namespace Vorn.Controller;

// A definition can lend things to the owner of an item of it: a house lends its inhabitants. They are booked with the
// item, and a record ties them to it, so that they leave with it.
public sealed partial class PlayerModule
{
    private const int MaxBookLoanDepth = 5;

    private void Book(PlayerBookNotification request)
    {
        var items = Book(request.DefinitionId, request.Amount, request.ExpirationTick);
        if (!request.Silent)
            PlayerProxy.Commit();
        request.Callback?.Invoke(items);
        PushScore(ProgressScoreWeight.Normal);
    }

    /// <summary>The booked items, then all that was lent with them. Nothing if a definition is missing.</summary>
    private List<RootItem> Book(uint definitionId, long amount, long expirationTick = 0)
    {
        if (!CanBookLoans(definitionId))
            return [];

        var items = BookItems(definitionId, amount);
        if (expirationTick > 0)
            items.ForEach(item => PlayerProxy.Expire(item, expirationTick));
        items.AddRange(BookLoans(items));
        return items;
    }

    /// <param name="transactionId">For the failure's text; 0 outside transactions.</param>
    private List<RootItem> BookItems(uint definitionId, long amount, long transactionId = 0)
    {
        var definition = World.Definitions.Roots[definitionId] ?? throw new ArgumentException(
            $"Given definition({definitionId}) could not be found for transaction({transactionId})");
        var items = new List<RootItem>();
        if (definition is ResourceDefinition resource)
            items.Add(World.Resources.IncreaseStock(resource, amount));

        while (items.Count < amount && definition is not ResourceDefinition)
            items.Add(PlayerProxy.Create<RootItem>(definition)!);
        items.ForEach(TryAddToFloatingStocks);
        return items;
    }

    /// <summary>False if anything along the chain of loans is missing.</summary>
    /// <exception cref="InvalidOperationException">The chain is too long, or it has no end.</exception>
    private bool CanBookLoans(uint definitionId, int depth = 1)
    {
        if (depth >= MaxBookLoanDepth)
            throw new InvalidOperationException($"Depth of {MaxBookLoanDepth} exceeded by collecting loan bookings");
        if (World.Definitions.Roots[definitionId] is not { } definition)
            return false;

        bool isComplete = true;
        foreach (var loan in definition.Loans)
            isComplete &= CanBookLoans(loan.GainDefinitionId, depth + 1);
        return isComplete;
    }

    /// <summary>What is lent with a loan follows it directly.</summary>
    private List<RootItem> BookLoans(IEnumerable<RootItem> owners)
    {
        var booked = new List<RootItem>();
        foreach (var owner in owners)
        {
            foreach (var loan in owner.Definition?.Loans ?? [])
            {
                var lent = BookLoan(loan, loan.GainAmount, owner);
                booked.AddRange(lent);
                booked.AddRange(BookLoans(lent));
            }
        }

        return booked;
    }

    private List<RootItem> BookLoan(RewardDefinition loan, long amount, RootItem owner)
    {
        var items = BookItems(loan.GainDefinitionId, amount);
        foreach (var item in items)
        {
            var record = PlayerProxy.Create<RewardItem>(loan)!;
            record.GainedAmount = item is ResourceItem ? amount : 1;
            record.GainedItemId = item.Id;
            record.RewardSourceItemId = owner.Id;
            record.RewardType = RewardDefinition.RewardType.Loan;
        }

        return items;
    }
}
