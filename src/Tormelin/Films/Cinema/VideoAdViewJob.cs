namespace Tormelin;

/// <summary>Fetches and plays one video after the other, and knows how much of it was seen.</summary>
public sealed class VideoAdViewJob : IDisposable
{
    private readonly ScenicAdvertisementGan plugin;
    private bool playWhenPrefetchingFinished;

    public VideoAdViewJob(ScenicAdvertisementGan plugin)
    {
        this.plugin = plugin;
        plugin.OnAdvertisingWillShowEvent += HandleWillShow;
        plugin.OnAdvertisingEventTrackedEvent += HandleEventTracked;
        plugin.OnAdvertisingPrefetchingDidCompleteEvent += HandlePrefetched;
        Reset();
    }

    public enum StateId
    {
        UNSTARTED = 0,
        PREFETCHING = 1,
        READYTOPLAY = 2,
        PLAYING = 3,
        FINISHED = 4,
    }

    public StateId State { get; private set; }

    /// <summary>In per cent.</summary>
    public int ViewProgress { get; private set; }

    private bool IsIdle => State is StateId.UNSTARTED or StateId.FINISHED;

    public void Reset()
    {
        (playWhenPrefetchingFinished, State, ViewProgress) = (false, StateId.UNSTARTED, 0);
        plugin.ClearCache();
    }

    public void StartPrefetchingVideo()
    {
        if (!IsIdle)
            return;

        State = StateId.PREFETCHING;
        plugin.StartPrefetching();
    }

    public void StartPlayingVideo()
    {
        if (State == StateId.PREFETCHING)
        {
            playWhenPrefetchingFinished = true;
        }
        else if (State != StateId.PLAYING)
        {
            if (IsIdle)
                State = StateId.PREFETCHING;
            plugin.PlayAdvertising();
        }
    }

    public void Dispose()
    {
        plugin.OnAdvertisingWillShowEvent -= HandleWillShow;
        plugin.OnAdvertisingEventTrackedEvent -= HandleEventTracked;
        plugin.OnAdvertisingPrefetchingDidCompleteEvent -= HandlePrefetched;
    }

    private void HandlePrefetched()
    {
        State = StateId.READYTOPLAY;
        if (playWhenPrefetchingFinished)
            plugin.PlayAdvertising();
    }

    private void HandleWillShow() => (State, ViewProgress) = (StateId.PLAYING, 0);

    private void HandleEventTracked(string name) => ViewProgress = name switch
    {
        "firstQuartile" => 25,
        "midpoint" => 50,
        "thirdQuartile" => 75,
        "complete" => 100,
        _ => ViewProgress,
    };
}
