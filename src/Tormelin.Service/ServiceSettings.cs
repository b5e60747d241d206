namespace Tormelin.Service;

/// <param name="DataFolder">Where the service keeps its file.</param>
/// <param name="ContentFolder">The game's built content, for calendar, codes and neighbours.</param>
/// <param name="PublicKey">What clients must send to be answered.</param>
/// <param name="Clock">Days begin and end in its time zone.</param>
public sealed record ServiceSettings(string DataFolder, string ContentFolder, string PublicKey, TimeProvider Clock)
{
    /// <summary>The version code that clients are told to have; 0 tells none, -1 that the game has moved.</summary>
    public int AnnouncedVersion { get; init; }

    /// <summary>For the uploads of all players together. Anybody can make accounts, and must not fill the disk with them.</summary>
    public long MostUploadedBytes { get; init; } = 4L << 30;
}
