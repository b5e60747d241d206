/*
 * Wraps a response, an exception or neither, so that callers can ask about the outcome without
 * catching anything. The converters are tried only when GetBody is called, which the string
 * methods go through. The message owns the response: read the body before Dispose.
 */
using System.Net;
using Common.Network.Http;
using Common.Network.Http.Client;
using Common.Network.Http.Message;

namespace Common.Network.Rest;

/// <summary>The answer to a request, or why there is none.</summary>
public sealed class RestResponseMessage(
    IClientHttpResponse? response, Exception? exception, IEnumerable<IHttpMessageConverter> messageConverters) : IDisposable
{
    /// <summary>
    /// Taken over at construction. HasBody, HasError and GetBody ask the response itself, so
    /// assigning another value here or to StatusCode does not change them.
    /// </summary>
    public HttpHeaders Headers { get; set; } = response?.Headers ?? [];

    /// <summary>0 without an answer.</summary>
    public HttpStatusCode StatusCode { get; set; } = response?.StatusCode ?? 0;

    public string? StatusDescription { get; set; } = response?.StatusDescription;

    /// <summary>Whether an answer came, of any status.</summary>
    public bool IsComplete => response is not null;

    /// <summary>
    /// Only a length of exactly 0 rules a body out; any other ContentLength counts as one.
    /// </summary>
    public bool HasBody =>
        response is { StatusCode: not (HttpStatusCode.NoContent or HttpStatusCode.NotModified), Headers.ContentLength: not 0 };

    /// <summary>
    /// 404 and 503 are errors, 302 is not; an exception counts even beside a response.
    /// </summary>
    public bool HasError => exception is not null || response is null || (int)response.StatusCode is >= 400 and < 600;

    /// <summary>
    /// Returned, not thrown. A given exception wins; otherwise each call makes a new one, such as
    /// "NotFound: Not Found" for 404.
    /// </summary>
    public Exception? GetError() => !HasError
        ? null
        : exception ?? new RestClientException(response is null ? "No response." : $"{response.StatusCode}: {response.StatusDescription}");

    /// <returns>None without a body, or if no converter reads it.</returns>
    public T? GetBody<T>() where T : class
    {
        // Also guarantees the response used below. HasError is not asked, so the body of an error
        // answer can be read too.
        if (!HasBody)
            return null;

        var contentType = response!.Headers.ContentType ?? MediaType.APPLICATION_OCTET_STREAM;
        return messageConverters.FirstOrDefault(converter => converter.CanRead(typeof(T), contentType))?.Read<T>(response);
    }

    public string? GetString() => GetBody<string>();

    /// <summary>Never fails.</summary>
    public string GetStringOrEmpty()
    {
        try
        {
            return GetString() ?? "";
        }
        catch (Exception)
        {
            // No answer, no body, no fitting converter and a failed read all end as the same empty
            // text.
            return "";
        }
    }

    public void Dispose() => response?.Dispose();
}
