using System.Net;

namespace Tormelin.Service;

/// <summary>Ends a bad request with its status and an empty body; what it has stored so far is taken back.</summary>
internal sealed class RefusalException(HttpStatusCode status = BadRequest) : Exception
{
    public HttpStatusCode Status => status;
}
