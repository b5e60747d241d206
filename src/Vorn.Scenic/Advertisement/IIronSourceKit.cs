namespace Vorn.Scenic;

/// <summary>What <see cref="ScenicAdvertisementIronSource"/> needs of its service. Events arrive on the main thread.</summary>
public interface IIronSourceKit
{
    event Action<bool>? RewardedVideoAvailabilityChanged;

    event Action? RewardedVideoOpened;

    event Action? RewardedVideoClosed;

    /// <summary>With the placement's name and what it pays.</summary>
    event Action<string, int>? RewardedVideoRewarded;

    /// <summary>With the error's code and description.</summary>
    event Action<int, string>? RewardedVideoShowFailed;

    event Action<bool>? OfferWallAvailable;

    event Action? OfferWallOpened;

    event Action? OfferWallClosed;

    /// <summary>The answer to <see cref="RequestOfferWallCredits"/>.</summary>
    event Action<IReadOnlyDictionary<string, object>>? OfferWallCredited;

    event Action? OfferWallShowFailed;

    enum AdUnit
    {
        RewardedVideo,
        OfferWall,
    }

    bool IsRewardedVideoAvailable { get; }

    bool IsOfferWallAvailable { get; }

    void EnableClientSideCallbacks(bool enabled);

    void SetUserId(string? userId);

    void Init(string appKey, params AdUnit[] adUnits);

    bool IsRewardedVideoPlacementCapped(string placementName);

    /// <param name="placementName">None for the default placement.</param>
    void ShowRewardedVideo(string? placementName);

    void ShowOfferWall();

    void RequestOfferWallCredits();

    void OnApplicationPause(bool paused);
}
