using System.Globalization;

namespace Vorn.Scenic;

/// <summary>What all save games of this build have in common.</summary>
/// <param name="versionCode">Of the running game; saves of a newer one are refused.</param>
public sealed class ProgressConfig(int versionCode)
{
    public const string DefaultMetaSuffix = ".meta";
    public const string DefaultDataSuffix = ".data";
    public const string DefaultDataChangedSuffix = ".dtc";
    public const string DefaultDataRemovedSuffix = ".dtr";
    public const string DefaultPreferenceSuffix = ".pref";
    public const string DefaultSignatureSuffix = ".sum";
    public const string DefaultContainerSuffix = ".ppf";

    private readonly List<EncryptionPair> encryptionPairs = [];

    public int VersionCode => versionCode;

    /// <summary>How many saves are known at once.</summary>
    public ushort Rotations { get; } = 10;

    /// <summary>The first one signs; all of them are tried on old saves.</summary>
    public IReadOnlyList<EncryptionPair> EncryptionPairs => encryptionPairs;

    public static string FileName(int number, string suffix) =>
        string.Create(CultureInfo.InvariantCulture, $"{number:000}{suffix}");

    /// <summary>Adds the pair that belongs to two pass phrases.</summary>
    public void SetEncryption(string key, string iv) =>
        encryptionPairs.Add(new(EncryptionPair.Derive(key, "ProgressKeySalt"), EncryptionPair.Derive(iv, "ProgressIvSalt")));
}
