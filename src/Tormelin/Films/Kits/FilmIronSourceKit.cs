using System.Globalization;

namespace Tormelin;

/// <summary>Video and offer wall are the game's own film. Nobody is told who watches.</summary>
/// <param name="payingPlacement">Its films pay a gem. Those of other placements are rewarded by their askers, and are always there.</param>
public sealed class FilmIronSourceKit(FilmProjector projector, string payingPlacement) : IIronSourceKit
{
    private bool hasOfferWall;
    private int credits;

    public event Action<bool>? RewardedVideoAvailabilityChanged, OfferWallAvailable;

    public event Action? RewardedVideoOpened, RewardedVideoClosed, OfferWallOpened, OfferWallClosed, OfferWallShowFailed;

    public event Action<string, int>? RewardedVideoRewarded;

    public event Action<int, string>? RewardedVideoShowFailed;

    public event Action<IReadOnlyDictionary<string, object>>? OfferWallCredited;

    public bool IsRewardedVideoAvailable { get; private set; }

    public bool IsOfferWallAvailable => hasOfferWall && projector.HasPaidFilm;

    public void Init(string appKey, params IIronSourceKit.AdUnit[] adUnits) => projector.Later(() =>
    {
        if (adUnits.Contains(IIronSourceKit.AdUnit.RewardedVideo))
        {
            IsRewardedVideoAvailable = true;
            RewardedVideoAvailabilityChanged?.Invoke(true);
        }

        if (adUnits.Contains(IIronSourceKit.AdUnit.OfferWall))
        {
            hasOfferWall = true;
            OfferWallAvailable?.Invoke(IsOfferWallAvailable);
        }
    });

    public bool IsRewardedVideoPlacementCapped(string placementName) => placementName == payingPlacement && !projector.HasPaidFilm;

    public void ShowRewardedVideo(string? placementName) => projector.Show(new FilmShow
    {
        PayingQuarter = placementName == payingPlacement ? FilmShow.Quarters : null,
        Opened = RewardedVideoOpened,
        Failed = () => RewardedVideoShowFailed?.Invoke(1, "The film can't be shown."),
        Closed = wasSeen =>
        {
            if (wasSeen && placementName != null)
                RewardedVideoRewarded?.Invoke(placementName, 1);
            RewardedVideoClosed?.Invoke();
        },
    });

    public void ShowOfferWall()
    {
        if (projector.OffersPaidFilm())
            projector.ShowPaid(HandleWallClosed, () => OfferWallShowFailed?.Invoke(), OfferWallOpened);
        else
            projector.Later(() => OfferWallAvailable?.Invoke(false));
    }

    public void RequestOfferWallCredits() => projector.Later(() =>
    {
        string earned = credits.ToString(CultureInfo.InvariantCulture);
        credits = 0;
        OfferWallCredited?.Invoke(new Dictionary<string, object> { ["credits"] = earned });
    });

    public void EnableClientSideCallbacks(bool enabled)
    {
    }

    public void SetUserId(string? userId)
    {
    }

    public void OnApplicationPause(bool paused)
    {
    }

    private void HandleWallClosed(bool wasSeen)
    {
        credits += wasSeen ? 1 : 0;
        OfferWallClosed?.Invoke();
    }
}
