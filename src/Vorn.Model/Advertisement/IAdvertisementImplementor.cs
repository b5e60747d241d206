namespace Vorn.Model;

/// <summary>A service that shows short films and walls of offers. What comes of them arrives by its events.</summary>
public interface IAdvertisementImplementor : IDisposable
{
    event Action<bool>? RewardedVideoAvailabilityChanged;

    event Action? RewardedVideoStarted;

    event Action? RewardedVideoFinished;

    event Action<string?>? RewardedVideoFailed;

    event Action<AdvertisementReward>? RewardedVideoRewarded;

    event Action<bool>? OfferWallAvailabilityChanged;

    event Action? OfferWallOpened;

    event Action? OfferWallClosed;

    event Action<string?>? OfferWallFailed;

    event Action<AdvertisementReward>? OfferWallRewarded;

    /// <summary>Safe to call again.</summary>
    void Start();

    /// <param name="placementName">Where in the game it is shown; nothing for anywhere.</param>
    bool IsRewardedVideoAvailable(string? placementName);

    /// <inheritdoc cref="IsRewardedVideoAvailable"/>
    void ShowRewardedVideo(string? placementName);

    void ShowInterstitial();

    bool IsOfferWallAvailable();

    void ShowOfferWall();

    /// <summary>Asks for rewards that were not yet reported.</summary>
    void RequestOfferWallRewards();
}
