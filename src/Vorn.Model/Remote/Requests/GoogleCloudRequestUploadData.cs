namespace Vorn.Model;

/// <summary>Asks for the token of an upload to the cloud.</summary>
public sealed class GoogleCloudRequestUploadData : IRequestData
{
    [Property("ac")] public string? AuthCode;
    [Property("fh")] public string? FileHash;
    [Property("fn")] public string? FileName;

    public string Uri => "/google/requestupload";
}
