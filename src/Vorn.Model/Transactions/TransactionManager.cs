using System.Globalization;
using Common.Logging;

namespace Vorn.Model;

/// <summary>
/// Transactions that wait to be booked, by group: those of the content, and those that a server sends. A malformed one
/// is left out.
/// </summary>
public sealed class TransactionManager
{
    private static readonly JsonHandler json = new();

    private readonly Lock syncRoot = new();
    private readonly Dictionary<string, List<TransactionContainer>> transactions = [];

    /// <summary>The text is a list of entries with "td", "ta" and "ti", and stored members of items beside them.</summary>
    public void Append(string transactionGroup, string jsonContent, long transactionId) =>
        TryAppend(transactionGroup, jsonContent, transactionId);

    /// <summary>Stops at the first malformed one: what follows may rely on it.</summary>
    public void Append(string transactionGroup, IReadOnlyDictionary<long, string> jsonContents)
    {
        foreach ((long transactionId, string jsonContent) in jsonContents)
        {
            if (!TryAppend(transactionGroup, jsonContent, transactionId))
                return;
        }
    }

    public IReadOnlyList<TransactionContainer> GetEntries(string transactionGroup)
    {
        lock (syncRoot)
            return transactions.TryGetValue(transactionGroup, out var waiting) ? [.. waiting] : [];
    }

    public void ClearEntries(string transactionGroup)
    {
        lock (syncRoot)
            transactions.Remove(transactionGroup);
    }

    /// <summary>The entries of a text as <see cref="Append(string, string, long)"/> takes it.</summary>
    public static IReadOnlyList<TransactionItem> Read(string jsonContent) => [.. json.ToDictionaryList(jsonContent)!.Select(ReadItem)];

    private bool TryAppend(string group, string text, long id)
    {
#pragma warning disable CA1031 // the text may come from outside and can be wrong in any way
        try
        {
            var items = Read(text);
            lock (syncRoot)
            {
                if (!transactions.TryGetValue(group, out var waiting))
                    transactions.Add(group, waiting = []);
                waiting.Add(new(id, items));
            }

            return true;
        }
        catch (Exception failure)
        {
            Log.Severe("TransactionManager", "Transaction {0} of {1} is malformed: {2}", id, group, failure);
            return false;
        }
#pragma warning restore CA1031
    }

    private static TransactionItem ReadItem(JsonDictionary entry) => new(
        Convert.ToUInt32(entry["td"], CultureInfo.InvariantCulture),
        Convert.ToUInt32(entry["ti"], CultureInfo.InvariantCulture),
        Convert.ToInt64(entry["ta"], CultureInfo.InvariantCulture),
        entry.Json);
}
