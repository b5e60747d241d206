namespace Vorn.Model;

/// <summary>Asks for the token of a download; there is none if the hash is that of the copy in the cloud.</summary>
public sealed class GoogleCloudRequestDownloadData : IRequestData
{
    [Property("ac")] public string? AuthCode;
    [Property("fh")] public string? FileHash;
    [Property("fn")] public string? FileName;

    public string Uri => "/google/requestdownload";
}
