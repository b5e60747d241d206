using System.Net;

namespace Common.Network.Http.Client;

/// <summary>Requests that speak HTTP/1.1 themselves, over one connection each.</summary>
public sealed class SocketHttpRequestFactory(int timeoutMilliseconds) : ClientHttpRequestFactoryBase(timeoutMilliseconds)
{
    internal GetAddressListHandler Lookup { get; init; } = Dns.GetHostAddresses;

    protected override ClientHttpRequestBase NewRequest(Uri uri, HttpMethod method) => new SocketHttpRequest(uri, method, Lookup);
}
