namespace Common.Network.Http.Client;

public interface IClientHttpRequestFactory
{
    /// <param name="uri">Absolute.</param>
    IClientHttpRequest CreateRequest(Uri uri, HttpMethod method, HttpHeaders? headers);
}
