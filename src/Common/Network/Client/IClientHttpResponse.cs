using System.Net;

namespace Common.Network.Http.Client;

public interface IClientHttpResponse : IHttpInputMessage, IDisposable
{
    HttpStatusCode StatusCode { get; }

    string StatusDescription { get; }

    void Close();
}
