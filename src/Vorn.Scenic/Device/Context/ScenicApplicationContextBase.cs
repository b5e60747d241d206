using System.Globalization;
using Common;
using Common.Logging;
using Common.Serialization;

namespace Vorn.Scenic;

/// <summary>What is alike on all devices. The folder and the id, once chosen, stay in the preferences.</summary>
public abstract class ScenicApplicationContextBase : IApplicationContext
{
    private const string PreferenceKeyUniqueId = "_applicationUniqueId", PreferenceKeyDataPath = "_applicationPersistentDataPath";

    private readonly JsonHandler json = new();
    private string? persistentDataPath;

    public enum Source
    {
        Unknown = 0,
        Internal = 1,
        External = 2,
    }

    public abstract OperatingSystemDerivat OperatingSystem { get; }

    /// <summary>A later start keeps to the first one's kind of folder, or it would not find the castle.</summary>
    /// <exception cref="InvalidConfigurationException">The device has no folder at all.</exception>
    public virtual string GetPersistentDataPath()
    {
        if (persistentDataPath != null)
            return persistentDataPath;

        var cache = Ask(() => json.ToObject<PersistentDataPathCache>(Preferences.Get(PreferenceKeyDataPath)), null);
        if (cache is not { PathString.Length: > 0 })
        {
            cache = Find(Source.External) ?? Find(Source.Internal)
                ?? throw new InvalidConfigurationException("Cannot detect any persistent data path!");
        }
        else
        {
            cache = Find(cache.PathSource) ?? cache;
        }

        Preferences.Set(PreferenceKeyDataPath, json.ToJson(cache));
        Preferences.Save();
        return persistentDataPath = cache.PathString;
    }

    public abstract string GetPackageName();

    public abstract string? GetApplicationLabel();

    public virtual string GetLocale(string defaultLocale) => (GetLanguage(), GetCountry()) switch
    {
        ({ Length: > 3 } language, { Length: > 0 }) => language,
        ({ Length: > 0 } language, { Length: > 0 } country) => $"{language}-{country}",
        _ => defaultLocale,
    };

    public virtual VersionInfo GetVersion() => new("0.1", 190, "", "");

    public abstract string GetAdvertiserId();

    public string GetUniqueId() => GetRandomId(PreferenceKeyUniqueId);

    public virtual void DoNativeLog(string message, Level level, DateTime timeStamp) =>
        (level >= Level.Warn ? Console.Error : Console.Out).WriteLine(FormatLine(message, level, timeStamp));

    public abstract void OpenMarket(string referrer);

    protected static string FormatLine(string message, Level level, DateTime timeStamp) =>
        string.Create(CultureInfo.InvariantCulture, $"[{timeStamp:yyyy-MM-dd HH:mm:ss.fff}] {level}: {message}");

    /// <summary>It tells nothing about the device or the player.</summary>
    protected static string GetRandomId(string key)
    {
        if (Preferences.Get(key) is { Length: > 0 } known)
            return known;

        string id = Guid.NewGuid().ToString("N");
        Preferences.Set(key, id);
        Preferences.Save();
        return id;
    }

    /// <summary>A device that can't answer does not end the game.</summary>
    protected static T Ask<T>(Func<T> question, T otherwise)
    {
#pragma warning disable CA1031 // each maker's system fails in its own way
        try
        {
            return question();
        }
        catch (Exception)
        {
            return otherwise;
        }
#pragma warning restore CA1031
    }

    /// <returns>Empty if the device has none of this kind.</returns>
    protected abstract string GetPersistentDataPath(bool isInternal);

    protected virtual string? GetLanguage() => null;

    protected virtual string? GetCountry() => null;

    private PersistentDataPathCache? Find(Source source) =>
        Ask(() => GetPersistentDataPath(source == Source.Internal), "") is { Length: > 0 } path
            ? new() { PathSource = source, PathString = path }
            : null;

    public sealed class PersistentDataPathCache
    {
        public Source PathSource { get => (Source)SourceNumber; set => SourceNumber = (int)value; }

        [Property("s")] public int SourceNumber { get; set; }

        [Property("p")] public string PathString { get; set; } = "";
    }
}
