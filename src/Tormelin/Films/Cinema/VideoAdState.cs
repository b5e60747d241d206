using Common.Serialization;

namespace Tormelin;

/// <summary>The counters of the cinema, which are stored, and what it is doing, which is not.</summary>
public sealed class VideoAdState
{
    public event Action<VideoAdState>? StateChangedEvent;

    public enum StateId
    {
        UNKNOWN = -1,
        INITIALIZING = 0,
        AVAILABLE = 1,
        PREFETCHING = 2,
        PLAYING = 3,

        /// <summary>The rest after a reward.</summary>
        EXCEEDED = 4,

        /// <summary>A reward is due.</summary>
        REWARDING = 5,
    }

    [field: Property("vo")] public int ViewsOverall { get; set => Set(ref field, value); }

    /// <summary>Toward the next reward.</summary>
    [field: Property("vs")] public int ViewsSession { get; set => Set(ref field, value); }

    /// <summary>The sum of the per cents seen of all counted videos.</summary>
    [field: Property("rp")] public int RewardProgress { get; set => Set(ref field, value); }

    /// <summary>The tick at which the rest ends.</summary>
    [field: Property("ivft")] public long InterlockViewsFinishTime { get; set => Set(ref field, value); }

    public StateId State { get; set => Set(ref field, value); }

    private void Set<T>(ref T slot, T value)
    {
        slot = value;
        StateChangedEvent?.Invoke(this);
    }
}
