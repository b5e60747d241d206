/*
 * Adapts a kit for rewarded videos and an offer wall to the advertisement interface. Start
 * subscribes to the kit, initializes both ad units and creates a helper object in the scene; from
 * then on the kit's events are passed on as events of this class. Offer wall earnings take a path
 * of their own: credits are requested at the start, when the wall closes, on demand and by the
 * helper's timer, and each answer goes through HandleOfferWallCredited.
 */
using System.Globalization;

namespace Vorn.Scenic;

/// <summary>Rewarded videos and an offer wall. Nothing reaches the kit before <see cref="Start"/>.</summary>
public sealed class ScenicAdvertisementIronSource(string appId, string? userId, IIronSourceKit kit) : IAdvertisementImplementor
{
    private HelperObject? helperObject;

    public event Action<bool>? RewardedVideoAvailabilityChanged;

    public event Action? RewardedVideoStarted;

    public event Action? RewardedVideoFinished;

    public event Action<string?>? RewardedVideoFailed;

    public event Action<AdvertisementReward>? RewardedVideoRewarded;

    public event Action<bool>? OfferWallAvailabilityChanged;

    public event Action? OfferWallOpened;

    public event Action? OfferWallClosed;

    public event Action<string?>? OfferWallFailed;

    public event Action<AdvertisementReward>? OfferWallRewarded;

    public bool IsInitialized { get; private set; }

    public void Start()
    {
        // A second run would subscribe again, and each reward would then be announced twice.
        if (IsInitialized)
            return;

        kit.EnableClientSideCallbacks(true);
        // Comes before Init so that no event raised during initialization is lost; the user id is
        // likewise set before it.
        Subscribe();
        kit.SetUserId(userId);
        kit.Init(appId, IIronSourceKit.AdUnit.RewardedVideo);
        kit.Init(appId, IIronSourceKit.AdUnit.OfferWall);
        helperObject = new SceneObject("IronSourceHelper").Add<HelperObject>();
        helperObject.Kit = kit;
        kit.RequestOfferWallCredits();
        IsInitialized = true;
    }

    /// <summary>
    /// A null or empty name means the default placement, for which no cap is checked. A named one
    /// must be uncapped, and a video must be ready as well.
    /// </summary>
    public bool IsRewardedVideoAvailable(string? placementName) =>
        (string.IsNullOrEmpty(placementName) || !kit.IsRewardedVideoPlacementCapped(placementName)) && kit.IsRewardedVideoAvailable;

    public void ShowRewardedVideo(string? placementName)
    {
        // Checked again here, so a caller need not ask first. When nothing can be shown, the
        // failure event carries null, whereas a failure reported by the kit carries a text.
        if (IsRewardedVideoAvailable(placementName))
            kit.ShowRewardedVideo(string.IsNullOrEmpty(placementName) ? null : placementName);
        else
            RewardedVideoFailed?.Invoke(null);
    }

    /// <summary>Does nothing: the service has no interstitials.</summary>
    public void ShowInterstitial()
    {
    }

    public bool IsOfferWallAvailable() => kit.IsOfferWallAvailable;

    public void ShowOfferWall() => kit.ShowOfferWall();

    public void RequestOfferWallRewards() => kit.RequestOfferWallCredits();

    public void Dispose()
    {
        // Destroying the object ends both the timed credit requests and the pause messages.
        helperObject?.Object.Destroy();
        helperObject = null;
    }

    private void Subscribe()
    {
        kit.RewardedVideoAvailabilityChanged += isAvailable => RewardedVideoAvailabilityChanged?.Invoke(isAvailable);
        kit.RewardedVideoOpened += () => RewardedVideoStarted?.Invoke();
        kit.RewardedVideoClosed += () => RewardedVideoFinished?.Invoke();
        kit.RewardedVideoRewarded += (placement, amount) => RewardedVideoRewarded?.Invoke(new(amount, null, placement));
        kit.RewardedVideoShowFailed += (code, description) =>
            RewardedVideoFailed?.Invoke(FormattableString.Invariant($"Code: {code}, ErrorCode: {code}, Description: {description}"));
        kit.OfferWallAvailable += isAvailable => OfferWallAvailabilityChanged?.Invoke(isAvailable);
        kit.OfferWallOpened += () => OfferWallOpened?.Invoke();
        kit.OfferWallClosed += () =>
        {
            // The player may have just earned something, so credits are asked for without waiting
            // for the timer.
            kit.RequestOfferWallCredits();
            OfferWallClosed?.Invoke();
        };
        kit.OfferWallCredited += HandleOfferWallCredited;
        kit.OfferWallShowFailed += () => OfferWallFailed?.Invoke("OfferWall open failed");
    }

    private void HandleOfferWallCredited(IReadOnlyDictionary<string, object> answer)
    {
        // Only a text with a whole number above zero pays out: "25" announces a reward of 25,
        // while "0", "-5", "abc", a missing key or a value that is not a string announces nothing.
        // The invariant culture keeps the parsing independent of the player's language settings.
        if (answer.GetValueOrDefault("credits") is string text
            && long.TryParse(text, CultureInfo.InvariantCulture, out long credits) && credits > 0)
        {
            OfferWallRewarded?.Invoke(new(credits, null, null));
        }
    }

    /// <summary>Asks for credits now and then, and tells the kit when the game pauses.</summary>
    public sealed class HelperObject : SceneScript
    {
        private const float PollCreditsIntervalInSecs = 300;

        private float pollCreditsCounter;

        internal IIronSourceKit? Kit { get; set; }

        protected override void OnUpdate()
        {
            // Adds up frame times and asks once the sum exceeds the interval. With frames of 0.5,
            // the 600th brings it to exactly 300 and still returns; the 601st asks. The surplus is
            // dropped by the reset to zero.
            pollCreditsCounter += Time.Delta;
            if (pollCreditsCounter <= PollCreditsIntervalInSecs)
                return;

            pollCreditsCounter = 0;
            Kit?.RequestOfferWallCredits();
        }

        protected override void OnPause(bool paused) => Kit?.OnApplicationPause(paused);
    }
}
