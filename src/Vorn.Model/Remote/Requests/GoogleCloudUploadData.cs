/*
 * Sends an upload's token together with the hash of the file.
 */
namespace Vorn.Model;

public sealed class GoogleCloudUploadData : IRequestData
{
    [Property("t")] public string? Token;
    [Property("fh")] public string? FileHash;

    public string Uri => "/google/upload";
}
