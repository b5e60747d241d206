/*
 * Sends a download's token; unlike the upload's, this path ends with a slash.
 */
namespace Vorn.Model;

public sealed class GoogleCloudDownloadData : IRequestData
{
    [Property("t")] public string? Token;

    public string Uri => "/google/download/";
}
