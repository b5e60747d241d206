using System.Net;
using System.Net.Http;
using System.Security.Cryptography.X509Certificates;

namespace Common.Network.Http.Client;

/// <summary>Requests that the platform's HTTP client carries out. An option that is not set keeps that client's default.</summary>
public sealed class WebClientHttpRequestFactory() : ClientHttpRequestFactoryBase(DefaultTimeout)
{
    private const int DefaultTimeout = 100_000;

    public bool? AllowAutoRedirect { get; set; }

    public bool? UseDefaultCredentials { get; set; }

    public CookieContainer? CookieContainer { get; set; }

    public ICredentials? Credentials { get; set; }

    public X509CertificateCollection ClientCertificates => field ??= [];

    public IWebProxy? Proxy { get; set; }

    /// <summary>For the whole exchange, in milliseconds.</summary>
    public int? Timeout { get => TimeoutMilliseconds; set => TimeoutMilliseconds = value ?? DefaultTimeout; }

    public bool? Expect100Continue { get; set; }

    public DecompressionMethods? AutomaticDecompression { get; set; }

    protected override ClientHttpRequestBase NewRequest(Uri uri, HttpMethod method)
    {
        var handler = new SocketsHttpHandler
        {
            Credentials = Credentials ?? (UseDefaultCredentials == true ? CredentialCache.DefaultCredentials : null),
            Proxy = Proxy,
            UseCookies = CookieContainer is not null,
            CookieContainer = CookieContainer ?? new(),
            SslOptions = { ClientCertificates = [.. ClientCertificates] },
        };
        handler.AllowAutoRedirect = AllowAutoRedirect ?? handler.AllowAutoRedirect;
        handler.AutomaticDecompression = AutomaticDecompression ?? handler.AutomaticDecompression;
        return new WebClientHttpRequest(uri, method, handler) { HttpWebRequest = { Headers = { ExpectContinue = Expect100Continue } } };
    }
}
