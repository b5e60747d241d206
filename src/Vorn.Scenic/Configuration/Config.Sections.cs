using System.Globalization;
using Common.Serialization;

namespace Vorn.Scenic;

public sealed partial class Config
{
    public sealed class ApplicationConfig
    {
        /// <summary>The screen stays bright while the game is open.</summary>
        [Property("preventsleep")] public bool PreventSleep;

        /// <summary>The address at which newer versions are found, if there is one.</summary>
        [Property("marketpage")] public string MarketPage = "";

        /// <summary>Without the guide nothing is pointed at or locked: for tests and benchmarks of other matters.</summary>
        [Property("tutorial")] public bool Tutorial = true;

        /// <summary>The frame rate is shown, and F12 opens the console.</summary>
        [Property("developer")] public bool Developer;
    }

    public sealed class ResourceConfig
    {
        private readonly List<int> resolutions = [];

        /// <summary>The qualities of the pictures, the coarsest first.</summary>
        public IReadOnlyList<int> Resolutions => resolutions;

#pragma warning disable CA1044 // only the file writes it
        [Property("resolutions")]
        public string InternalResolutions
        {
            set =>
                resolutions.AddRange(
                    value.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(step => int.Parse(step, CultureInfo.InvariantCulture)));
        }
#pragma warning restore CA1044
    }

    public sealed class CameraConfig
    {
        /// <summary>
        /// Half the height of the world that the player sees from as near as he may come. 0 leaves it to the size of the screen.
        /// </summary>
        [Property("nearest")] public float Nearest;
    }

    public sealed class OnlineConfig
    {
        [Property("web")] public OnlineWebConfig Web = new();
        [Property("analytics")] public OnlineAnalyticsConfig Analytics = new();
    }

    /// <summary>In the addresses {0} stands for the language.</summary>
    public sealed class OnlineWebConfig
    {
        [Property("mobilehomepage")] public string MobileHomepage = "";
        [Property("mobilehelppage")] public string MobileHelpPage = "";
        [Property("mobilesupportpage")] public string MobileSupportPage = "";
        [Property("privacypolicypage")] public string PrivacyPolicyPage = "";
    }

    /// <summary>The back end. Without a host the game runs the service itself.</summary>
    public sealed class OnlineAnalyticsConfig
    {
        [Property("enabled")] public bool Enabled;
        [Property("scheme")] public string Scheme = "https";
        [Property("host")] public string Host = "";
        [Property("port")] public ushort Port;
        [Property("publickey")] public string PublicKey = "";
        [Property("trackevents")] public bool TrackEvents;
        [Property("trackdefects")] public bool TrackDefects;
        [Property("trackmeters")] public bool TrackMeters;
        [Property("trackpolls")] public bool TrackPolls;
        [Property("trackratingpolls")] public bool TrackRatingPolls;
        [Property("trackdevice")] public bool TrackDevice;

        /// <summary>A page of the back end that is fetched before each transfer to or from the cloud.</summary>
        [Property("probepath")] public string ProbePath = "/probe";

        /// <summary>Stands within the first 80 characters of that page; absent for the game's own service.</summary>
        [Property("probemarker")] public string? ProbeMarker;

        public bool HasHost => Host.Length > 0;

        /// <summary>Only with a host. Port 0 is the usual one of the scheme.</summary>
        public Uri BaseUri => new UriBuilder(Scheme.Length > 0 ? Scheme : Uri.UriSchemeHttps, Host, Port > 0 ? Port : -1).Uri;
    }

    /// <summary>Saves are signed with the first pair; the other one reads older ones.</summary>
    public sealed class ProgressConfig
    {
        [Property("encrypt")] public bool Encrypt;
        [Property("encryptkey")] public string EncryptKey = "";
        [Property("encryptiv")] public string EncryptIv = "";
        [Property("encryptkey2")] public string EncryptKeyFallback = "";
        [Property("encryptiv2")] public string EncryptIvFallback = "";
    }

    public sealed class AppleConfig
    {
        [Property("cloud")] public CloudConfig Cloud = new();
        [Property("promptreview")] public bool PromptReview;
        [Property("itunesappid")] public string ITunesAppId = "";
    }

    public sealed class CloudConfig
    {
        [Property("enabled")] public bool Enabled;

        /// <summary>The settings ask whether to keep a copy there.</summary>
        [Property("startprompt")] public bool StartPrompt;
    }

    public sealed class GoogleConfig
    {
        [Property("gameservices")] public GooglePlayGameServicesConfig GameServices = new();
        [Property("adwords")] public GooglePlayAdWordsConfig AdWords = new();
        [Property("promptreview")] public bool PromptReview;
    }

    public sealed class GooglePlayAdWordsConfig
    {
        [Property("accountid")] public string AccountConversionId = "";
        [Property("installeventid")] public string InstallEventId = "";
        [Property("tracking")] public SwitchConfig Tracking = new();
    }

    public sealed class GooglePlayGameServicesConfig
    {
        [Property("applicationid")] public string ApplicationId = "";
        [Property("webclientid")] public string WebClientId = "";
        [Property("storage")] public CloudConfig Storage = new();
        [Property("achievements")] public SwitchConfig Achievements = new();
    }

    public class SwitchConfig
    {
        [Property("enabled")] public bool Enabled;
    }
}
