using System.Net;

namespace Common.Network.Http.Client;

/// <summary>An answer that lies whole in memory and holds no connection.</summary>
public class BufferedHttpResponse(HttpStatusCode statusCode, string statusDescription, HttpHeaders headers, byte[] body)
    : IClientHttpResponse
{
    /// <summary>The most bytes that a body may have, packed or unpacked.</summary>
    public const int MaxBodyLength = 64 << 20;

    public HttpStatusCode StatusCode => statusCode;

    public string StatusDescription => statusDescription;

    public HttpHeaders Headers => headers;

    public Stream Body { get; } = new MemoryStream(body, writable: false);

    public void Close() => Body.Dispose();

    public void Dispose()
    {
        Close();
        GC.SuppressFinalize(this);
    }
}
