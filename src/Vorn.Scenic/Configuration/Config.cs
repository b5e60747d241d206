using System.Text;
using Common.Serialization;
using Common.Utility;

namespace Vorn.Scenic;

/// <summary>
/// What differs between builds: services and their addresses, links, switches. Written as assets/Game.ini and shipped
/// enciphered. A key that is missing leaves its default.
/// </summary>
public sealed partial class Config
{
    /// <summary>The changes that bring the developer's tools.</summary>
    public const string ChangesForDeveloper = "[application]\ndeveloper = yes\n";

    private const string File = "Model/cfg";

    [Property("application")] public ApplicationConfig Application { get; private set; } = new();

    [Property("resources")] public ResourceConfig Resources { get; private set; } = new();

    [Property("camera")] public CameraConfig Camera { get; private set; } = new();

    [Property("online")] public OnlineConfig Online { get; private set; } = new();

    [Property("progress")] public ProgressConfig Progress { get; private set; } = new();

    [Property("apple")] public AppleConfig Apple { get; private set; } = new();

    [Property("google")] public GoogleConfig Google { get; private set; } = new();

    [Property("plugins")] public PluginsConfig Plugins { get; private set; } = new();

    /// <summary>The edition that runs. Definitions list the editions in which they exist.</summary>
    public static Packages RuntimePackage => Packages.QuorvaneDravonet;

    /// <param name="changes">An INI text whose keys replace those of the build.</param>
    public static Config Load(string changes = "")
    {
        var asset = TextAsset.Load(File) ?? throw ContentFolder.Refuse(File);
        var config = Parse($"{Decipher(asset.Text)}\n{changes}");
        if (!config.Online.Analytics.HasHost)
            config.SwitchOffWhatNeedsHost();
        return config;
    }

    /// <summary>The changes that send the game to a host.</summary>
    public static string ChangesForHost(Uri address) => $"""
        [online]
        analytics.scheme = "{address.Scheme}"
        analytics.host = "{address.Host}"
        analytics.port = {address.Port}

        """;

    public static Config Parse(string ini) => new IniHandler().ToObject<Config>(ini) ?? new Config();

    /// <summary>The shipped form of the text.</summary>
    public static string Encipher(string ini)
    {
        byte[] salt = Encoding.UTF8.GetBytes(BuildSettings.Get("ConfigurationSalt"));
        return Convert.ToBase64String(EncryptHelper.EncryptToByteArray(
            Encoding.UTF8.GetBytes(ini), BuildSettings.Get("ConfigurationKey"), BuildSettings.Get("ConfigurationIv"), salt, salt,
            EncryptHelper.RijndaelIterations));
    }

    /// <summary>Asks the back end where the player is, and waits for the answer.</summary>
    /// <returns>Null after a failure.</returns>
    public static string? ResolveCountryCode(BackEnd backEnd)
    {
        using var response = backEnd.CreateClient(5000).Get<string>("/sessions/countrycode");
        return response.IsComplete ? response.GetStringOrEmpty() : null;
    }

    public static string Decipher(string enciphered)
    {
        byte[] salt = Encoding.UTF8.GetBytes(BuildSettings.Get("ConfigurationSalt"));
        return EncryptHelper.DecryptToString(
            Convert.FromBase64String(enciphered), BuildSettings.Get("ConfigurationKey"), BuildSettings.Get("ConfigurationIv"), salt, salt,
            EncryptHelper.RijndaelIterations);
    }

    /// <summary>
    /// Without a host the service runs inside the game and writes into the player's own data folder. A backup there would save
    /// nothing, and answers to polls would reach nobody.
    /// </summary>
    private void SwitchOffWhatNeedsHost()
    {
        Plugins.Larkspill.Enabled = Online.Analytics.TrackPolls = Online.Analytics.TrackRatingPolls = false;
        Google.GameServices = new();
    }
}
