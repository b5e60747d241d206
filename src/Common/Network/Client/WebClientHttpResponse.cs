using System.Net;
using System.Net.Http;

namespace Common.Network.Http.Client;

public sealed class WebClientHttpResponse : IClientHttpResponse
{
    internal WebClientHttpResponse(HttpResponseMessage response)
    {
        HttpWebResponse = response;
        foreach (var (name, values) in response.Headers.NonValidated.Concat(response.Content.Headers.NonValidated))
        {
            foreach (string value in values)
                Headers.Add(name, value);
        }
    }

    public HttpResponseMessage HttpWebResponse { get; }

    public HttpHeaders Headers { get; } = [];

    public Stream Body => HttpWebResponse.Content.ReadAsStream();

    public HttpStatusCode StatusCode => HttpWebResponse.StatusCode;

    public string StatusDescription => HttpWebResponse.ReasonPhrase ?? "";

    public void Close() => HttpWebResponse.Dispose();

    public void Dispose() => Close();
}
