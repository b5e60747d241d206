using Common.Utility;

namespace Common.Network.Http.Client;

/// <summary>What every way to a server has: default headers and a time-out. Changes reach only requests that are created later.</summary>
public abstract class ClientHttpRequestFactoryBase(int timeoutMilliseconds) : IClientHttpRequestFactory
{
    private IClientHttpRequest? latestRequest;

    /// <summary>Sent with every request. They must not change while requests are created.</summary>
    public HttpHeaders Headers { get; } = [];

    /// <summary>The longest wait for any one step of an exchange, connecting included; 0 is no limit.</summary>
    public int TimeoutMilliseconds { get; set; } = timeoutMilliseconds;

    public IClientHttpRequest? GetLatestRequest() => latestRequest;

    public IClientHttpRequest CreateRequest(Uri uri, HttpMethod method, HttpHeaders? headers)
    {
        Assertion.ArgumentNotNull(uri, nameof(uri));
        Assertion.ArgumentNotNull(method, nameof(method));
        var request = NewRequest(uri, method);
        request.SendTimeout = request.ReceiveTimeout = TimeoutMilliseconds;
        foreach (var source in new[] { Headers, headers ?? [] })
        {
            foreach (string name in source)
                request.Headers.Add(name, source[name]);
        }

        return latestRequest = request;
    }

    protected abstract ClientHttpRequestBase NewRequest(Uri uri, HttpMethod method);
}
