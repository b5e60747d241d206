using Common.Logging;

namespace Vorn.Controller;

// Goods from the content or from a server. A record of each booked transaction is saved with the world.
public sealed partial class PlayerModule
{
    /// <summary>For things that are no resources: an entry from outside must not fill the world.</summary>
    private const long MaxItemsPerEntry = 1000;

    private void HandleTransactions(PlayerHandleTransactionsNotification request)
    {
        ArgumentNullException.ThrowIfNull(request.TransactionGroup, "transactionGroup");
        var transactions = PlayerProxy.TransactionManager ?? throw new InvalidOperationException("TransactionManager is not set");
        var history = World.TransactionHistories.GetSnapshot();
        int quests = World.Quests.Count;
        var counts = new Dictionary<long, uint>();
        foreach (var transaction in transactions.GetEntries(request.TransactionGroup))
        {
            long id = transaction.TransactionId;
            var record = id == 0 ? null : history.FirstOrDefault(booked => booked.TransactionId == id);
            if (record is not null && !ComesAgain(transaction, record, request.ExpirationTick))
                continue;

            foreach (var entry in transaction.Items)
            {
                if (TryBook(entry, id, request.ExpirationTick) && id != 0)
                    counts[id] = counts.GetValueOrDefault(id) + 1;
            }

            if (counts.TryGetValue(id, out uint count))
                Record(id, count);
            PlayerProxy.Commit();
        }

        transactions.ClearEntries(request.TransactionGroup);
        PlayerProxy.Commit();
        if (World.Quests.Count > quests && Mvc.Controller.HasCommand(QuestSetupBehavioursNotification.ID))
            Execute(new QuestSetupBehavioursNotification { OnlyIfStarted = true });
        if (counts.Count > 0 && !request.SkipProgressScore)
            PushScore(ProgressScoreWeight.High);
    }

    /// <summary>Festive days that came under a clock that was ahead, and have ended since, come again in their time.</summary>
    private bool ComesAgain(TransactionContainer transaction, TransactionHistoryItem record, long expirationTick)
    {
        if (record.TransactionBooked != TransactionHistoryItem.MayComeAgain || expirationTick < 1)
            return false;

        if (transaction.Items.Any(entry => World.Roots.GetEntryByDefinition(entry.DefinitionId)?.Expired == expirationTick))
        {
            record.TransactionBooked = getTick();
            return false;
        }

        PlayerProxy.Remove(record);
        return true;
    }

    /// <summary>What can be wrong with an entry is found out before it is booked, so that none is booked by halves.</summary>
    private bool TryBook(TransactionItem entry, long transactionId, long expirationTick)
    {
        try
        {
            bool hasLoans = CanBookLoans(entry.DefinitionId);
            if (entry.TransactionAmount > MaxItemsPerEntry && World.Definitions.Resources[entry.DefinitionId] is null)
                throw new ArgumentException($"More than {MaxItemsPerEntry} items.");

            var items = BookItems(entry.DefinitionId, entry.TransactionAmount, transactionId);
            foreach (var item in items)
            {
                PlayerProxy.MergeWithJson(item, entry.Json);
                World.Repositories.GetEntryByDefinition(entry.RepositoryId)?.PersistentStock.TryAdd(item);
                if (expirationTick > 0)
                    PlayerProxy.Expire(item, expirationTick);
            }

            if (hasLoans)
                BookLoans(items);
            if (items is [RepositoryItem, ..])
                PlayerProxy.Commit(); // the next entry may be stored in it, and only committed ones are found
            return true;
        }
        catch (Exception failure) when (failure is ArgumentException or InvalidOperationException)
        {
            Log.Error("Player", "Transaction {0} goes on without {1}: {2}", transactionId, entry, failure);
            return false;
        }
    }

    private void Record(long transactionId, uint count)
    {
        var record = PlayerProxy.Create<TransactionHistoryItem>()!;
        record.TransactionId = transactionId;
        record.TransactionItemCount = count;
        record.TransactionBooked = getTick();
    }
}
