using System.IO.Compression;
using System.Text;
using Common.Serialization;
using Common.Utility;

namespace Vorn.Scenic;

/// <summary>
/// Packs a save into one container: its meta record and a signature over it, the player's settings, the archive of all
/// items, and what has changed since that archive was made.
/// </summary>
public static partial class SignaturePacker
{
    private static readonly JsonHandler json = new(new JsonOptions { IncludeDefaultValuesOnSerialize = true });

    /// <param name="progressMeta">Gets the digest of the data.</param>
    public static byte[] Pack(
        ProgressConfig config, ProgressMeta progressMeta, IReadOnlyList<ProgressPreferenceItem> preferences, byte[] data)
    {
        progressMeta.ContentHash = HashHelper.GetMd5Hash(data);
        string meta = json.ToJson(progressMeta);
        using var container = new MemoryStream();
        using (var archive = Open(container, ZipArchiveMode.Create))
        {
            Add(archive, Name(ProgressConfig.DefaultMetaSuffix), meta);
            Add(archive, Name(ProgressConfig.DefaultSignatureSuffix), GenerateSignature(config, meta));
            Add(archive, Name(ProgressConfig.DefaultPreferenceSuffix), WritePreferences(progressMeta, preferences));
            Add(archive, Name(ProgressConfig.DefaultDataSuffix), data);
        }

        return container.ToArray();
    }

    /// <summary>Adds to a container what has changed since it was packed, in place of earlier changes.</summary>
    /// <param name="progressMeta">
    /// Gets the digests. If it holds that of the data already, the changes fit no other container.
    /// </param>
    public static byte[] Adopt(
        ProgressConfig config,
        ProgressMeta progressMeta,
        IReadOnlyList<ProgressPreferenceItem> preferences,
        byte[] source,
        byte[] changedData,
        byte[] removedData)
    {
        using var container = new MemoryStream();
        container.Write(source);
        using (var archive = Open(container, ZipArchiveMode.Update))
        {
            var metaEntry = archive.Entries.FirstOrDefault(IsMeta)
                ?? throw new InvalidDataException("The save has no meta record.");
            string? baseHash = ReadMeta(ReadText(metaEntry)).ContentHash;
            if (progressMeta.ContentHash is { } expected && expected != baseHash)
                throw new InvalidOperationException("The changes belong to another save.");

            progressMeta.ContentHash = baseHash;
            progressMeta.ChangedHash = HashHelper.GetMd5Hash(changedData);
            progressMeta.RemovedHash = HashHelper.GetMd5Hash(removedData);
            string meta = json.ToJson(progressMeta);
            Replace(archive, metaEntry.FullName, meta);
            Replace(archive, Name(ProgressConfig.DefaultSignatureSuffix), GenerateSignature(config, meta));
            Replace(archive, Name(ProgressConfig.DefaultPreferenceSuffix), WritePreferences(progressMeta, preferences));
            archive.GetEntry(Name(ProgressConfig.DefaultDataChangedSuffix))?.Delete();
            Add(archive, Name(ProgressConfig.DefaultDataChangedSuffix), changedData);
            archive.GetEntry(Name(ProgressConfig.DefaultDataRemovedSuffix))?.Delete();
            Add(archive, Name(ProgressConfig.DefaultDataRemovedSuffix), removedData);
        }

        return container.ToArray();
    }

    /// <summary>The digest of the meta text, enciphered if the build has a key for it.</summary>
    internal static string GenerateSignature(ProgressConfig config, string meta)
    {
        byte[] digest = Encoding.UTF8.GetBytes(HashHelper.GetMd5Hash(meta));
        return Convert.ToBase64String(
            config.EncryptionPairs is [var pair, ..] ? EncryptHelper.EncryptToByteArray(digest, pair.EncryptKey, pair.EncryptIV) : digest);
    }

    private static string WritePreferences(ProgressMeta meta, IReadOnlyList<ProgressPreferenceItem> preferences)
    {
        var written = preferences.Where(preference => preference.Id != (int)Setting.ProgressHistory).ToList();
        if (meta.History.ToString() is { Length: > 0 } history)
            written.Add(new() { Id = (int)Setting.ProgressHistory, Value = history });
        return json.ToJson(written);
    }

    private static ZipArchive Open(Stream container, ZipArchiveMode mode) =>
        new(container, mode, leaveOpen: true, Encoding.UTF8);

    private static string Name(string suffix) => ProgressConfig.FileName(0, suffix);

    private static bool IsMeta(ZipArchiveEntry entry) =>
        entry.FullName.EndsWith(ProgressConfig.DefaultMetaSuffix, StringComparison.OrdinalIgnoreCase);

    private static void Replace(ZipArchive archive, string name, string text)
    {
        (archive.GetEntry(name) ?? throw new InvalidDataException($"The save has no {name}.")).Delete();
        Add(archive, name, text);
    }

    private static void Add(ZipArchive archive, string name, string text) =>
        Add(archive, name, [.. Encoding.UTF8.Preamble, .. Encoding.UTF8.GetBytes(text)]);

    private static void Add(ZipArchive archive, string name, byte[] content)
    {
        using var entry = archive.CreateEntry(name, CompressionLevel.Optimal).Open();
        entry.Write(content);
    }
}
