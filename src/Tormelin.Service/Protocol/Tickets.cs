namespace Tormelin.Service;

/// <summary>Tokens that lead from one request to the next. Each holds once, for some minutes, and only in memory.</summary>
internal sealed class Tickets<T>(TimeProvider clock) where T : class
{
    private const int Most = 10_000;
    private static readonly TimeSpan Life = TimeSpan.FromMinutes(10);

    private readonly OrderedDictionary<string, (T Value, DateTimeOffset End)> open = [];

    public string Issue(T value)
    {
        string token = Secrets.NewKey();
        lock (open)
        {
            if (open.Count == Most)
                open.RemoveAt(0);
            open.Add(token, (value, clock.GetUtcNow() + Life));
        }

        return token;
    }

    public void Revoke(Func<T, bool> isVoid)
    {
        lock (open)
        {
            foreach (string token in open.Where(ticket => isVoid(ticket.Value.Value)).Select(ticket => ticket.Key).ToList())
                open.Remove(token);
        }
    }

    public T? Redeem(string token)
    {
        lock (open)
            return open.Remove(token, out var ticket) && ticket.End > clock.GetUtcNow() ? ticket.Value : null;
    }
}
