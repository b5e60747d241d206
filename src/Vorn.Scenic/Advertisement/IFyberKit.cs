namespace Vorn.Scenic;

/// <summary>What <see cref="ScenicAdvertisementSponsorPay"/> needs of its service. Events arrive on the main thread.</summary>
public interface IFyberKit
{
    event Action<FyberAd>? AdAvailable;

    event Action<FyberAdFormat>? AdNotAvailable;

    event Action<FyberAdFormat>? AdStarted;

    /// <summary>With a message that tells how it ended.</summary>
    event Action<FyberAdFormat, string>? AdFinished;

    /// <summary>With a description.</summary>
    event Action<string>? RequestFailed;

    event Action<CoinDeltaArgs>? VirtualCurrencyReceived;

    event Action? VirtualCurrencyFailed;

    event Action<string>? NativeError;

    /// <summary>Before <see cref="Start"/>.</summary>
    void SetMediationSettings(int bundlesCount, string bundlesJson, string configJson);

    /// <param name="notifiesUser">The kit may tell the player of completions and rewards.</param>
    void Start(string appId, string? userId, string securityToken, bool notifiesUser);

    /// <param name="withMessage">The kit tells the player what has been earned.</param>
    void RequestVirtualCurrency(bool withMessage);

    void RequestOfferWall(bool showsCloseButtonWhileLoading, bool closesOnRedirect);

    void RequestRewardedVideo(bool withCurrencyMessage);

    void RequestInterstitial();
}
