namespace Vorn.Model;

public sealed class GoogleCloudRequestAsset
{
    /// <summary>Empty if there is nothing to transfer.</summary>
    [Property("t")] public string? Token;

    /// <summary>The MD5 of the copy that a download will bring, if the back end tells it.</summary>
    [Property("fh")] public string? FileHash;
}
