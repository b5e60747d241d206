using System.Globalization;
using Common.Logging;

namespace Vorn.Scenic;

/// <summary>The game on a desktop. Its log lies beside the saves; what went wrong is also said on the error stream.</summary>
public sealed class ScenicApplicationContext : ScenicApplicationContextBase, IDisposable
{
    private const string PreferenceKeyAdvertiserId = "_applicationAdvertiserId";

    // How Windows, Linux and macOS say that somebody else has the file.
    private static readonly int[] inUse = [unchecked((int)0x80070020), 11, 35];

    private readonly string dataFolder, label;
    private readonly VersionInfo version;
    private readonly FileStream presence;
    private readonly TextWriter log;
    private readonly ScenicNativeLogAppender appender;

    /// <summary>Writes the log from now on: much can go wrong before there is a game.</summary>
    /// <param name="dataFolder">Belongs to this game alone; it is made if it is missing.</param>
    public ScenicApplicationContext(string dataFolder, string label, VersionInfo version)
    {
        (this.dataFolder, this.label, this.version) = (dataFolder, label, version);
        presence = TakeFolder(dataFolder, label);
        log = OpenLog(dataFolder);
        appender = new ScenicNativeLogAppender(this);
        Log.RegisterAppenders(appender);
    }

    public override OperatingSystemDerivat OperatingSystem { get; } =
        System.OperatingSystem.IsWindows() ? OperatingSystemDerivat.Windows
        : System.OperatingSystem.IsMacOS() ? OperatingSystemDerivat.MacOs
        : OperatingSystemDerivat.Linux;

    /// <summary>Where newer versions are found; empty if there is no such page.</summary>
    public string MarketPage { get; set; } = "";

    /// <summary>Where this system keeps the data of programs.</summary>
    public static string GetUsualFolder(string label) => Path.Combine(
        // A new user account has no such folder yet.
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), label);

    /// <summary>The preferences lie in this folder, so they need not remember it.</summary>
    public override string GetPersistentDataPath() => dataFolder;

    public override string GetPackageName() => label.ToLowerInvariant();

    public override string GetApplicationLabel() => label;

    public override string GetLocale(string defaultLocale) =>
        CultureInfo.CurrentUICulture.Name is { Length: > 0 } name ? name : defaultLocale;

    public override VersionInfo GetVersion() => version;

    /// <summary>A desktop has none, so it is a random one that tells nothing about the player.</summary>
    public override string GetAdvertiserId() => GetRandomId(PreferenceKeyAdvertiserId);

    public override void DoNativeLog(string message, Level level, DateTime timeStamp)
    {
        string line = FormatLine(message, level, timeStamp);
        log.WriteLine(line);
        if (level >= Level.Warn)
            Console.Error.WriteLine(line);
    }

    public override void OpenMarket(string referrer)
    {
        if (MarketPage.Length > 0)
            Application.OpenAddress(MarketPage);
    }

    public void Dispose()
    {
        Log.Logger.RemoveAppender(appender);
        try
        {
            log.Dispose();
        }
        catch (IOException)
        {
            // The disk is full. That the player can't save is told elsewhere.
        }

        presence.Dispose();
    }

    protected override string GetPersistentDataPath(bool isInternal) => dataFolder;

    /// <summary>Two games in one folder would overwrite each other's saves.</summary>
    private static FileStream TakeFolder(string folder, string label)
    {
        try
        {
            Directory.CreateDirectory(folder);
            return new FileStream(Path.Combine(folder, "running"), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None, 1,
                FileOptions.DeleteOnClose);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            throw inUse.Contains(failure.HResult)
                ? new StartUpException($"{label} is running already.", "start_refused_running")
                : new StartUpException(
                    $"{label} can't keep your castle in {folder}. Please check that the folder can be written to and the disk has room.",
                    "start_refused_folder",
                    folder);
        }
    }

    /// <summary>The log of the last run stays: maybe it tells why the game is started again.</summary>
    private static TextWriter OpenLog(string folder)
    {
        string file = Path.Combine(folder, "log.txt");
        try
        {
            if (File.Exists(file))
                File.Move(file, Path.Combine(folder, "log-before.txt"), overwrite: true);
            // Every thread may have something to tell.
            return TextWriter.Synchronized(new StreamWriter(file) { AutoFlush = true });
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"The game runs without a log: {failure.Message}");
            return TextWriter.Null;
        }
    }
}
