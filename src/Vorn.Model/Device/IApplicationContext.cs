using Common.Logging;

namespace Vorn.Model;

/// <summary>What the game asks its device about itself.</summary>
public interface IApplicationContext
{
    OperatingSystemDerivat OperatingSystem { get; }

    /// <summary>The folder for the game's own files.</summary>
    string GetPersistentDataPath();

    string GetPackageName();

    /// <summary>The name that the player sees.</summary>
    string? GetApplicationLabel();

    /// <summary>Such as "de-DE".</summary>
    string GetLocale(string defaultLocale);

    VersionInfo GetVersion();

    string GetAdvertiserId();

    /// <summary>The same in every run on this device.</summary>
    string GetUniqueId();

    void DoNativeLog(string message, Level level, DateTime timeStamp);

    /// <summary>Shows where newer versions are found.</summary>
    void OpenMarket(string referrer);
}
