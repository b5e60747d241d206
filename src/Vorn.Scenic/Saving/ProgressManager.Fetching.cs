using Common.Logging;

namespace Vorn.Scenic;

public sealed partial class ProgressManager
{
    private bool hasFetchFailed;

    /// <summary>What the stores hold but can't read.</summary>
    private readonly List<ProgressSlot> damagedSlots = [];

    /// <summary>How long a player whose castle is on this computer waits for the cloud. It is asked again during play.</summary>
    public TimeSpan PatienceWithCloud { get; set; } = TimeSpan.FromSeconds(1.5);

    /// <summary>Hands the end of a fetch to the main thread; stores answer, and time runs out, on any thread.</summary>
    public Action<Action> RunOnMainThread { get; set; } = action => action();

    /// <summary>Asks all stores for their saves.</summary>
    public void FetchContentsAsync(Action callback) => Fetch(stores, job =>
    {
        damagedSlots.AddRange(job.Damaged);
        progressList.Append(job.Saves);
        hasFetchFailed = job.HasFailed;
        hasFetched = true;
        PutFollowerFirst();
        callback();
    });

    /// <summary>Tells whether a store holds a save that is further on than the one being played, or else its first one.</summary>
    /// <param name="failed">Called instead if the store fails or stays silent: that does not mean that it is empty.</param>
    public void FetchCompareContentAsync(
        Action<bool, ProgressMeta?, ProgressSource> callback, ProgressSource source, Action? failed = null) =>
        Fetch([GetStore(source)], job =>
        {
            if (job.HasFailed)
            {
                failed?.Invoke();
                return;
            }

            var fetched = new ProgressEntityList(config, clock);
            fetched.Append(job.Saves);
            var best = fetched.Entries.FirstOrDefault()?.Meta;
            bool changed = best is not null && progressList.Entries is [var current, ..] && best.Value > current.Meta.Value
                && !IsSettled(best);
            callback(changed, best, source);
        });

    /// <summary>Forgets what the stores have answered, so that they are asked again. Only before a world is loaded.</summary>
    public void ForgetFetched()
    {
        hasFetched = false;
        damagedSlots.Clear();
        progressList.Remove(progressList.Entries);
    }

    private void Fetch(StoreQueue[] asked, Action<FetchJobState> finish)
    {
        var job = new FetchJobState(asked.Sum(store => store.Store.Count), clock, ended => RunOnMainThread(() => finish(ended)));
        foreach (var store in asked)
        {
#pragma warning disable CA1031 // without the other stores the player still has what is on this computer
            try
            {
                store.Run(handler => handler.Fetch(slots => job.Answer(handler, slots)));
            }
            catch (Exception failure) when (store != GetStore(ProgressSource.Local))
            {
                Log.Error("Progress:Load", failure);
                job.Answer(store.Store, null);
            }
#pragma warning restore CA1031
        }

        job.Hurry(PatienceWithCloud);
        job.CountDown();
    }
}
