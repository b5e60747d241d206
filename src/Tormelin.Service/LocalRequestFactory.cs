using Common.Network.Http;
using Common.Network.Http.Client;

namespace Tormelin.Service;

/// <summary>Requests that go straight to a service in this process: no port, and nothing leaves the computer.</summary>
/// <param name="service">Usually <see cref="GameService.Handle"/>.</param>
public sealed class LocalRequestFactory(Func<ServiceRequest, ServiceAnswer> service, int timeoutMilliseconds = 0)
    : ClientHttpRequestFactoryBase(timeoutMilliseconds)
{
    /// <summary>For clients, which need one; only the path of a request counts.</summary>
    public static Uri BaseAddress { get; } = new("http://service.invalid/");

    protected override ClientHttpRequestBase NewRequest(Uri uri, HttpMethod method) => new Request(uri, method, service);

    private sealed class Request(Uri uri, HttpMethod method, Func<ServiceRequest, ServiceAnswer> service)
        : ClientHttpRequestBase(uri, method)
    {
        protected override IClientHttpResponse DoExecute(byte[] body)
        {
            if (IsCancelled)
                throw new OperationCanceledException();

            var answer = service(new ServiceRequest(Method.ToString(), Uri.AbsolutePath, Headers, body, "game"));
            return new BufferedHttpResponse(answer.Status, answer.Status.ToString(), answer.Headers, answer.Body);
        }
    }
}
