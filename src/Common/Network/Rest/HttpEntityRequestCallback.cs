/*
 * Fills a request from a body or an entity: first the Accept header from the base class, then the
 * entity's headers, then the body through the first converter that can write it.
 */
using Common.Network.Http;
using Common.Network.Http.Client;
using Common.Network.Http.Message;

namespace Common.Network.Rest.Client;

/// <summary>Writes a body, or the headers and body of an <see cref="HttpEntity"/>.</summary>
public sealed class HttpEntityRequestCallback(object? requestBody, Type? responseType, IEnumerable<IHttpMessageConverter> messageConverters)
    : AcceptHeaderRequestCallback(responseType, messageConverters)
{
    private readonly HttpEntity requestEntity = HttpEntity.Of(requestBody);

    public override void DoWithRequest(IClientHttpRequest request)
    {
        base.DoWithRequest(request);
        // Replaces what the base has set, so an Accept header in the entity wins; it must precede
        // Write, which keeps a Content-Type it finds.
        request.Headers.SetAll(requestEntity.Headers);
        if (requestEntity.Body is not { } body)
        {
            // A length given in the entity stays; otherwise the missing body is declared as 0.
            if (request.Headers.ContentLength == -1)
                request.Headers.ContentLength = 0;
            return;
        }

        var contentType = requestEntity.Headers.ContentType;
        var writer = MessageConverters.FirstOrDefault(converter => converter.CanWrite(body.GetType(), contentType))
            ?? throw new RestClientException(
                $"Could not write request: no suitable IHttpMessageConverter found for request type [{body.GetType().FullName}]"
                + (contentType is null ? "" : $" and content type [{contentType}]"));
        writer.Write(body, contentType, request);
    }
}
