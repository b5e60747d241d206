namespace Tormelin.Service;

/// <summary>Keeps codes and pass phrases from being guessed: after ten wrong ones an address has to pause.</summary>
internal sealed class Attempts(TimeProvider clock)
{
    private const int MostWrong = 10;
    private static readonly TimeSpan Pause = TimeSpan.FromMinutes(10);

    private readonly Dictionary<string, List<DateTimeOffset>> wrongByAddress = [];

    /// <summary>A guess counts as wrong until it has found something, so that many sent at once cannot pass the limit.</summary>
    /// <remarks>A right one forgives no earlier one, or a guesser would send his own code in between.</remarks>
    public T? Try<T>(string address, Func<T?> guess) where T : class
    {
        var now = clock.GetUtcNow();
        List<DateTimeOffset>? wrong;
        lock (wrongByAddress)
        {
            foreach (var (other, times) in wrongByAddress)
            {
                if (times.Count == 0 || times[^1] + Pause <= now)
                    wrongByAddress.Remove(other);
            }

            if (!wrongByAddress.TryGetValue(address, out wrong))
                wrongByAddress[address] = wrong = [];
            if (wrong.Count >= MostWrong)
                throw new RefusalException(TooManyRequests);
            wrong.Add(now);
        }

        var found = guess();
        if (found is not null)
        {
            lock (wrongByAddress)
                wrong.Remove(now);
        }

        return found;
    }
}
