using System.Net;
using System.Text;
using Common.Network.Http;

namespace Tormelin.Service;

public sealed class ServiceAnswer
{
    /// <summary>The length is always named: without it the client would wait for the connection to end.</summary>
    public ServiceAnswer(HttpStatusCode status, byte[]? body = null, string? contentType = null)
    {
        Status = status;
        Body = body ?? [];
        Headers.ContentLength = Body.Length;
        if (contentType is not null)
            Headers[HttpHeaders.CONTENT_TYPE] = contentType;
    }

    public HttpStatusCode Status { get; }

    public HttpHeaders Headers { get; } = [];

    public byte[] Body { get; }

    internal static ServiceAnswer Json(JsonNode json, HttpStatusCode status = OK) =>
        new(status, Encoding.UTF8.GetBytes(json.ToJsonString()), "application/json; charset=utf-8");

    internal static ServiceAnswer List(IEnumerable<JsonNode> entries) => Json(new JsonArray([.. entries]));
}
