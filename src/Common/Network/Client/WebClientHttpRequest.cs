using System.Net.Http;

namespace Common.Network.Http.Client;

/// <summary>One exchange of the platform's HTTP client. Its completion runs in the caller's synchronisation context, if any.</summary>
#pragma warning disable CA1001 // a token source without a timer holds nothing to release
public sealed class WebClientHttpRequest : ClientHttpRequestBase
#pragma warning restore CA1001
{
    private readonly HttpMessageHandler handler;
    private readonly CancellationTokenSource abort = new();

    internal WebClientHttpRequest(Uri uri, HttpMethod method, HttpMessageHandler handler) : base(uri, method) => this.handler = handler;

    public HttpRequestMessage HttpWebRequest { get; } = new();

    protected override IClientHttpResponse DoExecute(byte[] body)
    {
        PrepareForExecution(body);
        using var client = new HttpClient(handler)
        {
            Timeout = ReceiveTimeout > 0 ? TimeSpan.FromMilliseconds(ReceiveTimeout) : Timeout.InfiniteTimeSpan,
            MaxResponseContentBufferSize = BufferedHttpResponse.MaxBodyLength,
        };
        return new WebClientHttpResponse(client.Send(HttpWebRequest, abort.Token));
    }

    protected override void Abort() => abort.Cancel();

    protected override SynchronizationContext CaptureContext() => SynchronizationContext.Current ?? base.CaptureContext();

    private void PrepareForExecution(byte[] body)
    {
        HttpWebRequest.Method = new(Method.ToString());
        HttpWebRequest.RequestUri = Uri;
        var content = new ByteArrayContent(body);
        if (body.Length > 0 || Headers.ContentType is not null)
            HttpWebRequest.Content = content;

        foreach (string name in Headers)
        {
            string value = Headers[name] ?? "";
            switch (name.ToUpperInvariant())
            {
                case "CONTENT-LENGTH":
                case "CONNECTION" when value.Equals("Close", StringComparison.OrdinalIgnoreCase):
                    break;
                case "IF-MODIFIED-SINCE":
                    HttpWebRequest.Headers.IfModifiedSince = Headers.IfModifiedSince ?? DateTimeOffset.MinValue;
                    break;
                case "TRANSFER-ENCODING":
                    if (!value.Equals("Chunked", StringComparison.OrdinalIgnoreCase))
                        HttpWebRequest.Headers.TransferEncoding.ParseAdd(value);
                    HttpWebRequest.Headers.TransferEncodingChunked = true;
                    HttpWebRequest.Content = content;
                    break;
                default:
                    // The platform keeps the headers that describe the body with the body.
                    if (!HttpWebRequest.Headers.TryAddWithoutValidation(name, value))
                        content.Headers.TryAddWithoutValidation(name, value);
                    break;
            }
        }
    }
}
