namespace Tormelin.Tests;

/// <summary>A service that notes what it is asked, and answers only what a test tells it to.</summary>
internal sealed class FakeKit : Component, IFyberKit, ITapjoyKit, IGanKit
{
    private readonly List<string> calls = [];

    public event Action<FyberAd>? AdAvailable;

    public event Action<FyberAdFormat>? AdNotAvailable;

    public event Action<FyberAdFormat, string>? AdFinished;

    public event Action<string>? RequestFailed;

    public event Action<CoinDeltaArgs>? VirtualCurrencyReceived;

    public event Action<int>? GetTapPointsSucceeded, SpendTapPointsSucceeded;

    public event Action? VirtualCurrencyFailed, SpendTapPointsFailed;

    public event Action? SetupFailed, SetupFinished, FailedToLoad;

    event Action? IGanKit.WillShow { add { } remove { } }

    event Action? IGanKit.PrefetchingDidComplete { add { } remove { } }

    event Action? IGanKit.NotAvailable { add { } remove { } }

    event Action? IGanKit.IsReadyToPlay { add { } remove { } }

    event Action<string>? IGanKit.EventTracked { add { } remove { } }

    event Action? IGanKit.DidHide { add { } remove { } }

    event Action? IGanKit.Clicked { add { } remove { } }

    event Action<FyberAdFormat>? IFyberKit.AdStarted { add { } remove { } }

    event Action<string>? IFyberKit.NativeError { add { } remove { } }

    event Action? ITapjoyKit.ViewClosed { add { } remove { } }

    /// <summary>Since the last time.</summary>
    public string TakeCalls()
    {
        string taken = string.Join(", ", calls);
        calls.Clear();
        return taken;
    }

    public void Offer(FyberAdFormat format) => AdAvailable?.Invoke(new(format, () => calls.Add($"show {format}")));

    public void Refuse(FyberAdFormat format) => AdNotAvailable?.Invoke(format);

    public void Finish(FyberAdFormat format) => AdFinished?.Invoke(format, "");

    public void FailRequest() => RequestFailed?.Invoke("no line");

    public void Pay(double delta, string transaction) => VirtualCurrencyReceived?.Invoke(new(delta, transaction));

    public void FailCurrency() => VirtualCurrencyFailed?.Invoke();

    public void TellBalance(int points) => GetTapPointsSucceeded?.Invoke(points);

    public void ConfirmSpend() => SpendTapPointsSucceeded?.Invoke(999);

    public void FailSpend() => SpendTapPointsFailed?.Invoke();

    public void FinishSetup(bool succeeded) => (succeeded ? SetupFinished : SetupFailed)?.Invoke();

    public void FailLoading() => FailedToLoad?.Invoke();

    public void Register(string publisherId) => calls.Add("register");

    public void Prefetch() => calls.Add("prefetch");

    public void Play() => calls.Add("play");

    public void ClearCache()
    {
    }

    public void SetMediationSettings(int bundlesCount, string bundlesJson, string configJson) => calls.Add("settings");

    public void Start(string appId, string? userId, string securityToken, bool notifiesUser) => calls.Add("start");

    public void RequestVirtualCurrency(bool withMessage) => calls.Add(withMessage ? "currency with message" : "currency");

    public void RequestOfferWall(bool showsCloseButtonWhileLoading, bool closesOnRedirect) => calls.Add("wall");

    public void RequestRewardedVideo(bool withCurrencyMessage) => calls.Add("video");

    public void RequestInterstitial() => calls.Add("interstitial");

    public void Connect(string appId, string secretKey) => calls.Add("connect");

    public void ShowOffers() => calls.Add("offers");

    public void GetTapPoints() => calls.Add("balance");

    public void SpendTapPoints(int points) => calls.Add($"spend {points}");
}
