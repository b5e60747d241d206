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
    private const string File = "Model/cfg";

    [Property("application")] public ApplicationConfig Application { get; private set; } = new();

    [Property("resources")] public ResourceConfig Resources { get; private set; } = new();

    [Property("camera")] public CameraConfig Camera { get; private set; } = new();

    [Property("online")] public OnlineConfig Online { get; private set; } = new();

    [Property("progress")] public ProgressConfig Progress { get; private set; } = new();

    [Property("apple")] public AppleConfig Apple { get; private set; } = new();

    [Property("google")] public GoogleConfig Google { get; private set; } = new();

    [Property("plugins")] public PluginsConfig Plugins { get; private set; } = new();

    /// <summary>Definitions list the editions in which they exist.</summary>
    public static Packages RuntimePackage => Packages.QuorvaneDravonet;

    public static Config Load()
    {
        var asset = TextAsset.Load(File)
            ?? throw new StartUpException("The game's configuration is missing; \"./content build\" makes it.");
        return Parse(Decipher(asset.Text));
    }

    public static Config Parse(string ini) => new IniHandler().ToObject<Config>(ini) ?? new Config();

    /// <summary>The shipped form of the text.</summary>
    public static string Encipher(string ini)
    {
        byte[] salt = Encoding.UTF8.GetBytes(BuildSettings.Get("ConfigurationSalt"));
        return Convert.ToBase64String(EncryptHelper.EncryptToByteArray(
            Encoding.UTF8.GetBytes(ini), BuildSettings.Get("ConfigurationKey"), BuildSettings.Get("ConfigurationIv"), salt, salt,
            EncryptHelper.RijndaelIterations));
    }

    public static string Decipher(string enciphered)
    {
        byte[] salt = Encoding.UTF8.GetBytes(BuildSettings.Get("ConfigurationSalt"));
        return EncryptHelper.DecryptToString(
            Convert.FromBase64String(enciphered), BuildSettings.Get("ConfigurationKey"), BuildSettings.Get("ConfigurationIv"), salt, salt,
            EncryptHelper.RijndaelIterations);
    }
}
