using System.Text;

namespace Common.Network.Http.Client;

/// <summary>Adds HTTP Basic authentication.</summary>
public sealed class BasicSigningRequestInterceptor(string userName, string password) : IClientHttpRequestBeforeInterceptor
{
    private readonly string authorizationHeaderValue = "Basic " + Convert.ToBase64String(Encoding.UTF8.GetBytes($"{userName}:{password}"));

    public void BeforeExecute(IClientHttpRequest request) => request.Headers["Authorization"] = authorizationHeaderValue;
}
