using Common.Network.Http;
using Common.Network.Http.Client;

namespace Common.Network.Rest;

/// <summary>A hold on a request that is running.</summary>
public sealed class RestRequestCanceler(Uri uri, HttpMethod method, IClientHttpRequest? request = null)
{
    public Uri Uri => request?.Uri ?? uri;

    public HttpMethod Method => request?.Method ?? method;

    public void Cancel() => request?.CancelAsync();
}
