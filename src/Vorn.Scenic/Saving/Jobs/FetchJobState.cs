using Common.Utility;

namespace Vorn.Scenic;

/// <summary>Counts the answers of stores. The end is reported once, also if some never come.</summary>
internal sealed class FetchJobState
{
    private static readonly TimeSpan limit = TimeSpan.FromSeconds(60);

    private readonly InterlockerCounter counter;
    private readonly ITimer timer;
    private Action? finish;

    /// <param name="answers">With none to wait for, the job ends in the constructor.</param>
    public FetchJobState(int answers, TimeProvider clock, Action finish)
    {
        this.finish = finish;
        counter = new(answers + 1);
        timer = clock.CreateTimer(_ => Finish(), null, limit, Timeout.InfiniteTimeSpan);
    }

    /// <summary>Called once for each answer, and once when all stores have been asked.</summary>
    public void CountDown()
    {
        if (counter.Decrement())
            Finish();
    }

    private void Finish()
    {
        timer.Dispose();
        Interlocked.Exchange(ref finish, null)?.Invoke();
    }
}
