namespace Tormelin;

/// <summary>The rules of the cinema.</summary>
public sealed class VideoAdSettings
{
    /// <summary>The rest after a reward, in ticks.</summary>
    public readonly long DurationInterlockViews = 45 * TimeSpan.TicksPerSecond;

    public readonly int NeededVideosForReward = 2, MaxVideosPerTime = 2;

    public readonly uint RewardDefinitionId = KnownIds.CinemaReward;
}
