using Common.Serialization;

namespace Vorn.Scenic;

/// <remarks>The kits of outside services.</remarks>
public sealed partial class Config
{
    public sealed class PluginsConfig
    {
        [Property("flurry")] public FlurryConfig Flurry = new();
        [Property("adjustio")] public AdjustIoConfig AdjustIo = new();
        [Property("gameanalytics")] public GameAnalyticsConfig GameAnalytics = new();
        [Property("googleanalytics")] public GoogleAnalyticsConfig GoogleAnalytics = new();
        [Property("sponsorpay")] public SponsorPayConfig SponsorPay = new();
        [Property("ironsource")] public IronSourceConfig IronSource = new();
        [Property("tapjoy")] public TapjoyConfig Tapjoy = new();
        [Property("gan")] public GanConfig Gan = new();
        [Property("dravonet")] public DravonetConfig Dravonet = new();
        [Property("chartboost")] public ChartBoostConfig ChartBoost = new();
        [Property("mobileapptracking")] public MobileAppTrackingConfig MobileAppTracking = new();
        [Property("facebook")] public FacebookConfig Facebook = new();

        /// <summary>The login by an account's code.</summary>
        [Property("larkspill")] public SwitchConfig Larkspill = new();
    }

    public sealed class FlurryConfig : SwitchConfig
    {
        /// <summary>In milliseconds.</summary>
        public const int SessionResumeTime = 300_000;

        [Property("key")] public string Key = "";
        [Property("trackevents")] public bool TrackEvents;
        [Property("trackerrors")] public bool TrackErrors;
    }

    public sealed class AdjustIoConfig : SwitchConfig
    {
        [Property("apptoken")] public string AppToken = "";

        /// <summary>Such as "User_LevelReached_002:abc123, Social_Published:def456".</summary>
        [Property("eventtokens")] public string EventTokens = "";

        public Dictionary<string, string> GetEventTokens()
        {
            Dictionary<string, string> tokens = [];
            foreach (string entry in EventTokens.Split(','))
            {
                if (entry.Split(':', StringSplitOptions.TrimEntries) is [var key, var token])
                    tokens[key] = token;
            }

            return tokens;
        }
    }

    public sealed class GameAnalyticsConfig : SwitchConfig
    {
        [Property("gamekey")] public string GameKey = "";
        [Property("secretkey")] public string SecretKey = "";
        [Property("apikey")] public string ApiKey = "";
    }

    public sealed class GoogleAnalyticsConfig : SwitchConfig
    {
        [Property("trackingid")] public string TrackingId = "";
    }

    public sealed class SponsorPayConfig : SwitchConfig
    {
        [Property("appid")] public string AppId = "";
        [Property("securitytoken")] public string SecurityToken = "";
        [Property("bundlescount")] public int BundlesCount;
        [Property("bundlesjson")] public string BundlesJson = "";
        [Property("configjson")] public string ConfigJson = "";
    }

    /// <summary>Films that pay the player.</summary>
    public sealed class IronSourceConfig : SwitchConfig
    {
        [Property("appid")] public string AppId = "";

        /// <summary>The placement of the films that take an hour off a busy building's work; empty, none is offered.</summary>
        [Property("boostplacement")] public string BoostPlacement = "";
    }

    public sealed class TapjoyConfig : SwitchConfig
    {
        [Property("appid")] public string AppId = "";
        [Property("secretkey")] public string SecretKey = "";
    }

    public sealed class GanConfig : SwitchConfig
    {
        [Property("publisherid")] public string PublisherId = "";

        /// <summary>The cinema opens only in some countries.</summary>
        [Property("country")] public string Country = "US";
    }

    public sealed class DravonetConfig : SwitchConfig
    {
        /// <summary>The page of the publisher's other games.</summary>
        [Property("moregamesurl")] public string MoreGamesUrl = "";
    }

    public sealed class ChartBoostConfig : SwitchConfig
    {
        [Property("appid")] public string AppId = "";
        [Property("appsignature")] public string AppSignature = "";
    }

    public sealed class MobileAppTrackingConfig : SwitchConfig
    {
        [Property("advertiserid")] public string AdvertiserId = "";
        [Property("advertiserkey")] public string AdvertiserKey = "";
        [Property("siteid")] public string SiteId = "";
    }

    /// <summary>The network of the friends list.</summary>
    public sealed class FacebookConfig : SwitchConfig
    {
        [Property("appid")] public string AppId = "";

        /// <summary>{0} stands for the language.</summary>
        [Property("appurl")] public string AppUrl = "";

        [Property("iconurl")] public string IconUrl = "";
    }
}
