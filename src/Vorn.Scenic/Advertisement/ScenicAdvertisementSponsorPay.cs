/*
 * Queues requests to an ad kit so that one runs at a time. Public methods add a job through
 * AddJob, Execute hands the first one to the kit, and the kit's answer ends in FinishJob, which
 * removes it and runs the next. Videos and interstitials take two jobs: a request, whose answer is
 * held in a field, and a start, which uses it up. Any new path through Execute or the handlers
 * must therefore reach FinishJob once for its job, or the jobs behind it wait.
 */
using Common.Logging;

namespace Vorn.Scenic;

/// <summary>Offer wall, rewarded videos and interstitials of a kit that takes one request at a time.</summary>
public sealed class ScenicAdvertisementSponsorPay : IDisposable
{
    // The first is running.
    private readonly List<FyberJob> jobs = [];
    private readonly string appId, securityToken;
    private readonly string? userId;
    private readonly IFyberKit kit;

    /// <summary>The kit, once it is started.</summary>
    private IFyberKit? pluginInstance;
    /// <summary>
    /// Filled by a positive answer to a request and emptied when the ad starts or the kit reports
    /// that none is available.
    /// </summary>
    private FyberAd? rewardedVideoAd, interstitialAd;

    public ScenicAdvertisementSponsorPay(string appId, string? userId, string securityToken, IFyberKit kit)
    {
        (this.appId, this.userId, this.securityToken, this.kit) = (appId, userId, securityToken, kit);
        kit.AdAvailable += ad => HandleAvailability(ad.Format, ad);
        kit.AdNotAvailable += format => HandleAvailability(format, null);
        // Once an ad is running it must not be started again, so the held one is dropped.
        kit.AdStarted += format => Hold(format, null);
        kit.AdFinished += HandleAdFinished;
        kit.RequestFailed += HandleRequestFailed;
        kit.VirtualCurrencyReceived += delta =>
        {
            // Listeners run before the job is finished. A job they add thus waits in the queue and
            // starts only when FinishJob moves on.
            CoinDeltaReceived?.Invoke(this, delta);
            FinishJob();
        };
        kit.VirtualCurrencyFailed += FinishJob;
        kit.NativeError += message => Log.Error("Fyber:Native", "{0}", message);
    }

    public event Action<object, CoinDeltaArgs>? CoinDeltaReceived;

    public event Action<string>? OfferWallResultReceived;

    /// <summary>Whether a video is available.</summary>
    public event Action<bool>? BrandEngageRequestResponseReceived;

    public event Action<string>? BrandEngageResultReceived;

    public event Action<string>? BrandEngageRequestErrorReceived;

    /// <summary>Whether an interstitial is available.</summary>
    public event Action<bool>? InterstitialRequestResponseReceived;

    public event Action<string>? InterstitialStatusCloseReceived;

    public event Action<string>? InterstitialRequestErrorReceived;

    public event Action<string>? InterstitialStatusErrorReceived;

    public void Start() => AddJob(FyberJob.PluginStart);

    /// <summary>
    /// The two variants are separate jobs, so one of each can be queued together.
    /// </summary>
    public void RequestCoinDelta(bool displayRewardedMessage) =>
        AddJob(displayRewardedMessage ? FyberJob.RequestCoinDeltaWithMessage : FyberJob.RequestCoinDelta);

    public void LaunchOfferWall() => AddJob(FyberJob.OfferWallStart);

    public void RequestBrandEngageOffers() => AddJob(FyberJob.BrandEngageRequest);

    public void StartBrandEngage() => AddJob(FyberJob.BrandEngageStart);

    public void RequestInterstitialAds() => AddJob(FyberJob.InterstitialRequest);

    public void ShowInterstitialAd() => AddJob(FyberJob.InterstitialStart);

    // For a kit that reports errors by their kind and not as a failed request.
    public void HandleOfferWallError(string message) => Report(OfferWallResultReceived, message);

    public void HandleBrandEngageRequestError(string message) => Report(BrandEngageRequestErrorReceived, message);

    public void HandleInterstitialRequestError(string message) => Report(InterstitialRequestErrorReceived, message);

    public void HandleInterstitialStatusError(string message) => Report(InterstitialStatusErrorReceived, message);

    /// <summary>The kit has nothing to release.</summary>
    public void Dispose()
    {
    }

    private void AddJob(FyberJob job)
    {
        // Covers the running job as well as the waiting ones: a repeated request is ignored until
        // the earlier one has finished.
        if (jobs.Contains(job))
            return;

        jobs.Add(job);
        // A count of one means that nothing was running. With OfferWallStart running, a new
        // RequestCoinDelta makes the count two and waits for FinishJob.
        if (jobs.Count == 1)
            Execute(job);
    }

    private void FinishJob()
    {
        // The queue may be empty, as when an error is reported while no job runs; then nothing
        // happens.
        if (jobs.Count > 0)
            jobs.RemoveAt(0);
        if (jobs.Count > 0)
            Execute(jobs[0]);
    }

    private void Execute(FyberJob job)
    {
        switch (job)
        {
            case FyberJob.PluginStart:
                kit.Start(appId, userId, securityToken, notifiesUser: true);
                // Set before FinishJob, because the next job runs inside that call and may depend
                // on it. Starting has no answer to wait for, so the job ends here.
                pluginInstance = kit;
                FinishJob();
                break;
            case FyberJob.RequestCoinDelta or FyberJob.RequestCoinDeltaWithMessage:
                kit.RequestVirtualCurrency(withMessage: job == FyberJob.RequestCoinDeltaWithMessage);
                break;
            case FyberJob.OfferWallStart:
                kit.RequestOfferWall(showsCloseButtonWhileLoading: true, closesOnRedirect: true);
                break;
            case FyberJob.BrandEngageRequest:
                kit.RequestRewardedVideo(withCurrencyMessage: true);
                break;
            case FyberJob.BrandEngageStart:
                StartHeld(rewardedVideoAd);
                break;
            // Before the kit is started the request is dropped, and listeners get no response.
            case FyberJob.InterstitialRequest when pluginInstance == null:
                FinishJob();
                break;
            case FyberJob.InterstitialRequest:
                kit.RequestInterstitial();
                break;
            case FyberJob.InterstitialStart:
                StartHeld(interstitialAd);
                break;
            default:
                Log.Error("Fyber:Jobs", "Unsupported job {0}", job);
                break;
        }
    }

    private void StartHeld(FyberAd? ad)
    {
        // Without a held ad the job ends silently; no listener is told.
        if (ad == null)
        {
            FinishJob();
            return;
        }

        // Let go before it starts, so each ad is used once. The job stays first until the kit
        // reports that the ad has finished or failed.
        Hold(ad.Format, null);
        ad.Start();
    }

    private void Hold(FyberAdFormat format, FyberAd? ad)
    {
        if (format == FyberAdFormat.RewardedVideo)
            rewardedVideoAd = ad;
        else if (format == FyberAdFormat.Interstitial)
            interstitialAd = ad;
    }

    private void HandleAvailability(FyberAdFormat format, FyberAd? ad)
    {
        Hold(format, ad);
        switch (format)
        {
            case FyberAdFormat.RewardedVideo:
                // A listener may call StartBrandEngage right here: the queue is then
                // BrandEngageRequest, BrandEngageStart, and the FinishJob within Report starts the
                // video just held.
                Report(BrandEngageRequestResponseReceived, ad != null);
                break;
            case FyberAdFormat.Interstitial:
                InterstitialRequestResponseReceived?.Invoke(ad != null);
                FinishJob();
                break;
            case FyberAdFormat.OfferWall when ad != null:
                // The wall opens as soon as it is ready, within the same job, which ends when the
                // wall is finished. If none is available, the default case ends the job without an
                // event.
                ad.Start();
                break;
            default:
                FinishJob();
                break;
        }
    }

    /// <summary>
    /// The format picks the listeners; whatever is neither offer wall nor video counts as an
    /// interstitial.
    /// </summary>
    private void HandleAdFinished(FyberAdFormat format, string message) => Report(
        format switch
        {
            FyberAdFormat.OfferWall => OfferWallResultReceived,
            FyberAdFormat.RewardedVideo => BrandEngageResultReceived,
            _ => InterstitialStatusCloseReceived,
        },
        message);

    private void HandleRequestFailed(string description)
    {
        // The kit gives only a description and no format, so the failure is logged and the queue
        // moves on without telling listeners.
        Log.Error("Fyber:RequestFail", "{0}", description);
        FinishJob();
    }

    private void Report<T>(Action<T>? listeners, T result)
    {
        // Results are withheld until the kit is started, but the job is finished either way so
        // that the queue does not stall.
        if (pluginInstance != null)
            listeners?.Invoke(result);
        FinishJob();
    }
}
