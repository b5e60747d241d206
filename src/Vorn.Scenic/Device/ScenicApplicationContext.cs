using System.Globalization;
using Common.Logging;

namespace Vorn.Scenic;

/// <summary>The game on a desktop. Its log lies beside the saves; what went wrong is also said on the error stream.</summary>
/// <param name="dataFolder">Exists, and belongs to this game alone.</param>
public sealed class ScenicApplicationContext(string dataFolder, string label, VersionInfo version) : IApplicationContext, IDisposable
{
    private const string PreferenceKeyUniqueId = "_applicationUniqueId";

    private readonly FileStream presence = TakeFolder(dataFolder, label);
    private readonly StreamWriter log = new(Path.Combine(dataFolder, "log.txt")) { AutoFlush = true };

    public OperatingSystemDerivat OperatingSystem { get; } =
        System.OperatingSystem.IsWindows() ? OperatingSystemDerivat.Windows
        : System.OperatingSystem.IsMacOS() ? OperatingSystemDerivat.MacOs
        : OperatingSystemDerivat.Linux;

    /// <summary>Where newer versions are found; empty if there is no such page.</summary>
    public string MarketPage { get; set; } = "";

    public string GetPersistentDataPath() => dataFolder;

    public string GetPackageName() => label.ToLowerInvariant();

    public string GetApplicationLabel() => label;

    public string GetLocale(string defaultLocale) => CultureInfo.CurrentUICulture.Name is { Length: > 2 } name ? name : defaultLocale;

    public VersionInfo GetVersion() => version;

    /// <summary>A desktop has none.</summary>
    public string GetAdvertiserId() => "";

    public string GetUniqueId()
    {
        if (Preferences.Get(PreferenceKeyUniqueId) is { Length: > 0 } known)
            return known;

        string id = Guid.NewGuid().ToString("N");
        Preferences.Set(PreferenceKeyUniqueId, id);
        Preferences.Save();
        return id;
    }

    public void DoNativeLog(string message, Level level, DateTime timeStamp)
    {
        string line = string.Create(CultureInfo.InvariantCulture, $"[{timeStamp:yyyy-MM-dd HH:mm:ss.fff}] {level}: {message}");
        log.WriteLine(line);
        if (level >= Level.Warn)
            Console.Error.WriteLine(line);
    }

    public void OpenMarket(string referrer)
    {
        if (MarketPage.Length > 0)
            Application.OpenAddress(MarketPage);
    }

    public void Dispose()
    {
        log.Dispose();
        presence.Dispose();
    }

    /// <summary>Two games in one folder would overwrite each other's saves.</summary>
    private static FileStream TakeFolder(string folder, string label)
    {
        try
        {
            return new FileStream(Path.Combine(folder, "running"), FileMode.Create, FileAccess.Write, FileShare.None, 1, FileOptions.DeleteOnClose);
        }
        catch (IOException) when (File.Exists(Path.Combine(folder, "running")))
        {
            throw new StartUpException($"{label} is running already.");
        }
    }
}
