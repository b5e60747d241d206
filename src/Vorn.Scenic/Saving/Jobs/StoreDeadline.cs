namespace Vorn.Scenic;

/// <summary>The wait for a store, which ends once: by its answer or by the time limit, whichever comes first.</summary>
internal sealed class StoreDeadline
{
    private static readonly TimeSpan limit = TimeSpan.FromSeconds(60);

    private readonly ITimer timer;
    private int hasEnded;

    /// <param name="timedOut">Called on a timer's thread.</param>
    public StoreDeadline(TimeProvider clock, Action timedOut) => timer = clock.CreateTimer(
        _ =>
        {
            if (Interlocked.Exchange(ref hasEnded, 1) == 0)
                timedOut();
        },
        null,
        limit,
        Timeout.InfiniteTimeSpan);

    /// <summary>From now on only so much time is left.</summary>
    public void Shorten(TimeSpan left) => timer.Change(left, Timeout.InfiniteTimeSpan);

    /// <returns>False if the wait has ended before.</returns>
    public bool TryEnd()
    {
        timer.Dispose();
        return Interlocked.Exchange(ref hasEnded, 1) == 0;
    }
}
