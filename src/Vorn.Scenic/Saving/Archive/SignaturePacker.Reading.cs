using System.IO.Compression;
using System.Security.Cryptography;
using Common.Logging;
using Common.Utility;

namespace Vorn.Scenic;

public static partial class SignaturePacker
{
    // A world is some hundred kilobytes; a file that claims more is none of ours.
    internal const int MaxEntryLength = 64 << 20;

    /// <summary>The saves of a container, of which there is one in all that this game writes.</summary>
    /// <param name="fetchOnly">Leaves the world packed.</param>
    public static IReadOnlyList<Package> Unpack(ProgressConfig config, byte[] container, bool fetchOnly)
    {
        using var archive = Open(new MemoryStream(container), ZipArchiveMode.Read);
        return [.. archive.Entries.Where(IsMeta).Select(entry => Read(config, archive, entry, fetchOnly))];
    }

    /// <summary>The first save of a container from elsewhere; null, and an error in the log, if there is none.</summary>
    internal static Package? TryUnpack(ProgressConfig config, byte[] container, bool fetchOnly, string logContext)
    {
#pragma warning disable CA1031 // it can be damaged in any way
        try
        {
            return Unpack(config, container, fetchOnly)[0];
        }
        catch (Exception failure)
        {
            Log.Error(logContext, failure);
            return null;
        }
#pragma warning restore CA1031
    }

    internal static byte[] ReadEntry(ZipArchiveEntry entry, long limit = MaxEntryLength)
    {
        using var stream = entry.Open();
        using var content = new MemoryStream();
        byte[] block = new byte[8192];
        for (int read = stream.Read(block); read > 0; read = stream.Read(block))
        {
            content.Write(block, 0, read);
            if (content.Length > limit)
                throw new InvalidDataException($"{entry.FullName} is too long.");
        }

        // The archive does not check this by itself, and the meta record has no other digest.
        byte[] bytes = content.ToArray();
        return HashHelper.GetCrc32Hash(bytes) == entry.Crc32 ? bytes : throw new InvalidDataException($"{entry.FullName} is damaged.");
    }

    private static Package Read(ProgressConfig config, ZipArchive archive, ZipArchiveEntry metaEntry, bool fetchOnly)
    {
        string prefix = metaEntry.FullName[..metaEntry.FullName.LastIndexOf('.')];
        var dataEntry = archive.GetEntry(prefix + ProgressConfig.DefaultDataSuffix)
            ?? throw new InvalidDataException($"{metaEntry.FullName} has no data.");
        string metaText = ReadText(metaEntry);
        var preferences = archive.GetEntry(prefix + ProgressConfig.DefaultPreferenceSuffix) is { } preferenceEntry
            ? json.ToObject<List<ProgressPreferenceItem>>(ReadText(preferenceEntry))
            : null;
        var package = new Package { Meta = ReadMeta(metaText), Preferences = preferences ?? [] };
        package.Meta.PublicOwner = Find(package.Preferences, Setting.ContactId);
        package.Meta.PrivateOwner = Find(package.Preferences, Setting.AccountId);
        package.Meta.History = new(Find(package.Preferences, Setting.ProgressHistory));
        if (fetchOnly)
            return package;

        byte[] data = ReadEntry(dataEntry);
        package.DataHash = HashHelper.GetMd5Hash(data);
        package.ChangedData = ReadOptional(archive, prefix + ProgressConfig.DefaultDataChangedSuffix);
        package.RemovedData = ReadOptional(archive, prefix + ProgressConfig.DefaultDataRemovedSuffix);
        if (archive.GetEntry(prefix + ProgressConfig.DefaultSignatureSuffix) is not { } signatureEntry)
        {
            package.Data = Decipher(config, data);
            return package;
        }

        // Damage is found by the digests. The key may have changed with the build, so this alone refuses nobody's castle.
        if (!HashHelper.VerifyHash(ReadText(signatureEntry), GenerateSignature(config, metaText)))
            Log.Warn("The signature of the save {0} is not ours.", package.Meta);
        package.Data = data;
        return package;
    }

    /// <summary>The first saves had no signature; their world was enciphered instead.</summary>
    private static byte[]? Decipher(ProgressConfig config, byte[] data)
    {
        CryptographicException? last = null;
        foreach (var pair in config.EncryptionPairs)
        {
            try
            {
                byte[] world = EncryptHelper.DecryptRijndael(data, pair.EncryptKey, pair.EncryptIV);
                // One wrong key in 256 fits by chance.
                if (world.AsSpan().StartsWith("PK"u8))
                    return world;
                last = new("The key is not that of this save.");
            }
            catch (CryptographicException failure)
            {
                last = failure;
            }
        }

        return last is null ? null : throw last;
    }

    // Some old saves hold this word in place of the number zero.
    private static ProgressMeta ReadMeta(string text)
    {
        var meta = json.ToObject<ProgressMeta>(text.Replace("\"acD\"", "0", StringComparison.Ordinal))
            ?? throw new InvalidDataException("The meta record of the save is empty.");
        // Later saves must be able to follow it.
        meta.Ticks = Math.Min(meta.Ticks, DateTime.MaxValue.Ticks);
        return meta;
    }

    private static string? Find(IReadOnlyList<ProgressPreferenceItem> preferences, Setting setting) =>
        preferences.FirstOrDefault(preference => preference.Id == (int)setting)?.Value as string;

    private static byte[]? ReadOptional(ZipArchive archive, string name) =>
        archive.Entries.FirstOrDefault(entry => entry.FullName.Equals(name, StringComparison.OrdinalIgnoreCase)) is { } entry
            ? ReadEntry(entry)
            : null;

    private static string ReadText(ZipArchiveEntry entry) => StreamHelper.ReadString(new MemoryStream(ReadEntry(entry)));
}
