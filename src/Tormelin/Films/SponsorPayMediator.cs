/*
 * Connects an offer wall, a video and an interstitial to the game and books what they earn as hard
 * currency. View notifications start the work: a started view or regained focus asks for earnings,
 * a chosen shop offer can open the wall, and a user update starts or ends the watch over two
 * campaign items. That watch requests ads when a campaign's requirements become fulfilled, and the
 * plugin answers through the handlers attached in Load. The plugin exists only between Load and
 * Unload; outside that span, calls to it are skipped.
 */
namespace Tormelin;

/// <summary>Offer wall and film button of a service that reports all earnings as a change of its currency.</summary>
public sealed class SponsorPayMediator(string appId, string securityToken, UpdateHandler updateHandler, IFyberKit kit)
    : AdvertisementMediatorBase<SponsorPayMediator>
{
    private ScenicAdvertisementSponsorPay? plugin;
    private CampaignFloatingItem? videoCampaignItem, interstitialCampaignItem;
    /// <summary>
    /// The two check results hold what the last update saw, so that UpdateCampaignItem acts on a
    /// change and not on each call. The third flag is true only between a positive answer to an
    /// interstitial request and the showing, renewal or failure of that request.
    /// </summary>
    private bool videoAdLastRequirementCheckResult, interstitialAdLastRequirementCheckResult, interstitialAvailable;

    public override void OnRegister() => View.RegisterObserver(this,
    [
        ViewStartedNotification.ID,
        UserUpdateManagerEntryNotification.ID,
        ScenicShopOfferItemSelectedNotification.ID,
        ScenicFocusRegainedNotification.ID,
    ]);

    public override void Load()
    {
        plugin = new(appId, Facade.SettingManager.GetValue(Setting.AccountId) as string, securityToken, kit);
        plugin.OfferWallResultReceived += HandleOfferWallResultReceived;
        plugin.CoinDeltaReceived += HandleCoinDeltaReceived;
        plugin.BrandEngageRequestResponseReceived += EnableVideoAdUI;
        plugin.BrandEngageResultReceived += HandleBrandEngageResultReceived;
        plugin.BrandEngageRequestErrorReceived += HandleBrandEngageRequestErrorReceived;
        plugin.InterstitialRequestResponseReceived += HandleInterstitialRequestResponseReceived;
        plugin.InterstitialStatusCloseReceived += HandleInterstitialStatusCloseReceived;
        plugin.InterstitialRequestErrorReceived += HandleInterstitialRequestErrorReceived;
        plugin.InterstitialStatusErrorReceived += HandleInterstitialStatusErrorReceived;
        // The handlers are attached before the start, so an answer that comes during it is not
        // missed.
        plugin.Start();
        base.Load();
    }

    public override void Unload()
    {
        // The update callback is removed even if no campaign was being tracked, since
        // TrackCampaigns registers it independently of the plugin.
        updateHandler.Unregister(UpdateCampaignItem);
        if (plugin != null)
        {
            plugin.OfferWallResultReceived -= HandleOfferWallResultReceived;
            plugin.CoinDeltaReceived -= HandleCoinDeltaReceived;
            plugin.BrandEngageRequestResponseReceived -= EnableVideoAdUI;
            plugin.BrandEngageResultReceived -= HandleBrandEngageResultReceived;
            plugin.BrandEngageRequestErrorReceived -= HandleBrandEngageRequestErrorReceived;
            plugin.InterstitialRequestResponseReceived -= HandleInterstitialRequestResponseReceived;
            plugin.InterstitialStatusCloseReceived -= HandleInterstitialStatusCloseReceived;
            plugin.InterstitialRequestErrorReceived -= HandleInterstitialRequestErrorReceived;
            plugin.InterstitialStatusErrorReceived -= HandleInterstitialStatusErrorReceived;
            plugin.Dispose();
            plugin = null;
        }

        base.Unload();
    }

    public override void HandleNotification(IViewNotification notification)
    {
        switch (notification)
        {
            case ViewStartedNotification or ScenicFocusRegainedNotification:
                plugin?.RequestCoinDelta(false);
                if (videoCampaignItem != null)
                {
                    // Forgetting both results makes a campaign that is still fulfilled look newly
                    // fulfilled, so the direct call below requests fresh ads at once instead of
                    // waiting for the next update.
                    videoAdLastRequirementCheckResult = interstitialAdLastRequirementCheckResult = false;
                    UpdateCampaignItem(0);
                }

                break;
            case ScenicShopOfferItemSelectedNotification selected:
                if (CountOfferWallRequest(selected))
                    plugin?.LaunchOfferWall();
                break;
            case UserUpdateManagerEntryNotification update when update.AffectedItemTypes.Contains(typeof(CampaignFloatingItem)):
                TrackCampaigns();
                break;
        }
    }

    protected override void OpenVideoAd()
    {
        // An interstitial goes first when one is ready, and its flag is cleared because each can
        // be shown once. The video is not lost: the close and status error handlers start it
        // afterwards.
        if (interstitialAvailable)
        {
            interstitialAvailable = false;
            plugin?.ShowInterstitialAd();
        }
        else
        {
            plugin?.StartBrandEngage();
        }
    }

    /// <summary>
    /// Compares the campaign now found with the one being tracked. Only an appearance or a
    /// disappearance does anything, so repeated user updates do not register the callback twice.
    /// The interstitial campaign is looked up only when the video campaign appears, and is dropped
    /// together with it.
    /// </summary>
    private void TrackCampaigns()
    {
        var video = FindCampaign(KnownIds.VideoCampaign);
        if (videoCampaignItem == null && video != null)
        {
            (videoCampaignItem, interstitialCampaignItem) = (video, FindCampaign(KnownIds.InterstitialCampaign));
            updateHandler.Register(UpdateCampaignItem, 1, 0, 0);
        }
        else if (videoCampaignItem != null && video == null)
        {
            updateHandler.Unregister(UpdateCampaignItem);
            videoCampaignItem = interstitialCampaignItem = null;
            // The old results would keep a campaign that comes back from asking for a video.
            videoAdLastRequirementCheckResult = interstitialAdLastRequirementCheckResult = false;
            EnableVideoAdUI(false);
        }
    }

    /// <summary>
    /// Reacts to changes in the requirements. If the video check gives true, true, false on three
    /// updates, the first requests offers, the second does nothing and the third turns the video
    /// button off. The button is turned on only by the answer to the request.
    /// </summary>
    private void UpdateCampaignItem(float delta)
    {
        bool fulfilled = IsFulfilled(videoCampaignItem);
        if (fulfilled && !videoAdLastRequirementCheckResult)
            plugin?.RequestBrandEngageOffers();
        else if (!fulfilled && videoAdLastRequirementCheckResult)
            EnableVideoAdUI(false);
        videoAdLastRequirementCheckResult = fulfilled;

        // For the interstitial a lapse needs no step of its own, as it has no button; the stored
        // result alone lets a later rise request again.
        fulfilled = IsFulfilled(interstitialCampaignItem);
        if (fulfilled && !interstitialAdLastRequirementCheckResult)
            RequestInterstitial();
        interstitialAdLastRequirementCheckResult = fulfilled;
    }

    private void RequestInterstitial()
    {
        // Cleared before the request, so that OpenVideoAd goes straight to the video until the new
        // answer arrives.
        interstitialAvailable = false;
        plugin?.RequestInterstitialAds();
    }

    private void HandleOfferWallResultReceived(string message)
    {
        AdvertisementMessages.DisplayOfferWallInfo(Facade, "popup_fyber_offerwall_info");
        plugin?.RequestCoinDelta(true);
    }

    private void HandleCoinDeltaReceived(object sender, CoinDeltaArgs delta)
    {
        var settings = Facade.SettingManager;
        // A delta whose ID equals the stored one has been dealt with already, and booking it again
        // would pay the player twice.
        if (delta.LastTransactionId == settings.GetValue(Setting.FyberLastTransactionId) as string)
            return;

        // Halves round away from zero: 0.5 becomes 1 and 2.5 becomes 3, while 0.4 becomes 0. Below
        // 1 nothing is booked, but the ID is still stored; otherwise storing is handed to
        // BookHardCurrency as a callback.
        long amount = (long)Math.Round(delta.DeltaOfCoins, MidpointRounding.AwayFromZero);
        if (amount >= 1)
            BookHardCurrency(amount, StoreTransaction);
        else
            StoreTransaction();

        void StoreTransaction()
        {
            settings.SetValue(Setting.FyberLastTransactionId, delta.LastTransactionId);
            settings.Save();
        }
    }

    private void HandleBrandEngageResultReceived(string message)
    {
        // The earnings are asked for first, then the button goes off until the request for the
        // next video is answered.
        plugin?.RequestCoinDelta(true);
        EnableVideoAdUI(false);
        plugin?.RequestBrandEngageOffers();
    }

    private void HandleBrandEngageRequestErrorReceived(string message) => EnableVideoAdUI(false);

    private void HandleInterstitialRequestResponseReceived(bool available) => interstitialAvailable = available;

    private void HandleInterstitialStatusCloseReceived(string message)
    {
        // The next interstitial is requested before the video starts, so it can be ready for the
        // following click.
        RequestInterstitial();
        plugin?.StartBrandEngage();
    }

    private void HandleInterstitialRequestErrorReceived(string message) => interstitialAvailable = false;

    /// <summary>
    /// An interstitial that fails to show still leads to the video the player asked for.
    /// </summary>
    private void HandleInterstitialStatusErrorReceived(string message) => plugin?.StartBrandEngage();
}
