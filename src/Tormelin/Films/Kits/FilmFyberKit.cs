namespace Tormelin;

/// <summary>Video and offer wall are the game's own film. Nothing is ever shown unasked.</summary>
public sealed class FilmFyberKit(FilmProjector projector) : IFyberKit
{
    private int credits;
    private string lastTransactionId = Guid.NewGuid().ToString("N");

    public event Action<FyberAd>? AdAvailable;

    public event Action<FyberAdFormat>? AdNotAvailable, AdStarted;

    public event Action<FyberAdFormat, string>? AdFinished;

    public event Action<CoinDeltaArgs>? VirtualCurrencyReceived;

    event Action<string>? IFyberKit.RequestFailed { add { } remove { } }

    event Action? IFyberKit.VirtualCurrencyFailed { add { } remove { } }

    event Action<string>? IFyberKit.NativeError { add { } remove { } }

    public void SetMediationSettings(int bundlesCount, string bundlesJson, string configJson)
    {
    }

    public void Start(string appId, string? userId, string securityToken, bool notifiesUser)
    {
    }

    public void RequestVirtualCurrency(bool withMessage) => projector.Later(() =>
    {
        (int earned, credits) = (credits, 0);
        if (earned > 0)
            lastTransactionId = Guid.NewGuid().ToString("N");
        if (earned > 0 && withMessage)
            AdvertisementMessages.Congratulate(projector.Facade, earned);
        VirtualCurrencyReceived?.Invoke(new(earned, lastTransactionId));
    });

    public void RequestOfferWall(bool showsCloseButtonWhileLoading, bool closesOnRedirect) =>
        Answer(FyberAdFormat.OfferWall, projector.OffersPaidFilm());

    public void RequestRewardedVideo(bool withCurrencyMessage) => Answer(FyberAdFormat.RewardedVideo, projector.HasPaidFilm);

    public void RequestInterstitial() => Answer(FyberAdFormat.Interstitial, isAvailable: false);

    private void Answer(FyberAdFormat format, bool isAvailable) => projector.Later(() =>
    {
        if (isAvailable)
            AdAvailable?.Invoke(new(format, () => Show(format)));
        else
            AdNotAvailable?.Invoke(format);
    });

    private void Show(FyberAdFormat format)
    {
        // A video that was held may have lost its turn to the wall.
        if (projector.OffersPaidFilm())
            projector.ShowPaid(HandleClosed, Fail, () => AdStarted?.Invoke(format));
        else
            projector.Later(Fail);

        void Fail() => AdFinished?.Invoke(format, "failed");

        void HandleClosed(bool wasSeen)
        {
            credits += wasSeen ? 1 : 0;
            AdFinished?.Invoke(format, wasSeen ? "finished" : "aborted");
        }
    }
}
