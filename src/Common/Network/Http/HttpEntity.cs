/*
 * Pairs an optional body with headers; both references are fixed after construction, though the
 * headers themselves can still change.
 */
using Common.Utility;

namespace Common.Network.Http;

/// <summary>A body with its headers.</summary>
public sealed class HttpEntity
{
    public HttpEntity() : this(null, []) { }

    public HttpEntity(object? body) : this(body, []) { }

    public HttpEntity(HttpHeaders headers) : this(null, headers) { }

    public HttpEntity(object? body, HttpHeaders headers)
    {
        Assertion.ArgumentNotNull(headers, nameof(headers));
        Body = body;
        Headers = headers;
    }

    public HttpHeaders Headers { get; }

    public object? Body { get; }

    public bool HasBody => Body is not null;

    /// <summary>
    /// An entity passes through with its headers; any other object, HttpHeaders included, becomes
    /// the body.
    /// </summary>
    internal static HttpEntity Of(object? body) => body as HttpEntity ?? new HttpEntity(body);
}
