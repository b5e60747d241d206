/*
 * Names a file by type, in the path, and by hash, fragmentation and notes, in the keyed fields.
 */
namespace Vorn.Model;

/// <summary>Describes a file that is sent or fetched.</summary>
public sealed class BinaryData(string dataType) : IRequestData
{
    private readonly string dataType = dataType ?? throw new ArgumentNullException(nameof(dataType));

    [Property("frg")] public BinaryFragmentation Fragmentation;
    [Property("md5")] public string? FileHash;
    [Property("val")] public long Value;
    [Property("nfo")] public string? MetaInfo;

    public enum BinaryFragmentation
    {
        Full = 0,
        Partial = 1,
        Diff = 2,
    }

    /// <summary>
    /// Lower-cased by invariant rules, so the device's language can't change the path: "Save" gives
    /// "/binary/save".
    /// </summary>
    public string Uri => "/binary/" + dataType.ToLowerInvariant();
}
