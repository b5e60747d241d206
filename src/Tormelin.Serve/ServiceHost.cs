using System.Net;
using Common.Network.Http;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Hosting;

namespace Tormelin.Service;

/// <summary>Lets a service be reached over HTTP. It logs nothing: requests carry secrets.</summary>
public sealed class ServiceHost : IDisposable
{
    private const int MostConnections = 100;

    // Connections that say nothing keep others out.
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    private readonly WebApplication server;

    private ServiceHost(WebApplication server) => this.server = server;

    public Uri Address => new(server.Urls.First());

    /// <summary>Returns when requests are answered.</summary>
    /// <param name="service">Usually <see cref="GameService.Handle"/>.</param>
    /// <param name="port">0 takes a free one.</param>
    public static ServiceHost Start(Func<ServiceRequest, ServiceAnswer> service, IPAddress? address = null, int port = 0)
    {
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.Listen(address ?? IPAddress.Loopback, port);
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = ServiceRequest.MaxBodyLength;
            // Each may hold a whole body in memory. The game needs a connection for one request only.
            kestrel.Limits.MaxConcurrentConnections = MostConnections;
            kestrel.Limits.KeepAliveTimeout = kestrel.Limits.RequestHeadersTimeout = Patience;
        });
        var server = builder.Build();
        server.Run(context => Answer(context, service));
        server.Start();
        return new ServiceHost(server);
    }

    /// <summary>Until the process is asked to end; requests that have begun are finished.</summary>
    public void WaitForShutdown() => server.WaitForShutdown();

    public void Dispose() => ((IDisposable)server).Dispose();

    /// <summary>Wrong codes are counted by this. With IPv6 one household has a whole network of addresses.</summary>
    internal static string SenderOf(IPAddress? address) => address switch
    {
        { IsIPv4MappedToIPv6: true } => address.MapToIPv4().ToString(),
        { AddressFamily: System.Net.Sockets.AddressFamily.InterNetworkV6 } => Convert.ToHexString(address.GetAddressBytes(), 0, 8),
        _ => $"{address}",
    };

    private static async Task Answer(HttpContext context, Func<ServiceRequest, ServiceAnswer> service)
    {
        var (request, response) = (context.Request, context.Response);
        using var body = new MemoryStream();
        try
        {
            await request.Body.CopyToAsync(body, context.RequestAborted);
        }
        catch (Exception failure) when (failure is IOException or OperationCanceledException)
        {
            response.StatusCode = (failure as BadHttpRequestException)?.StatusCode ?? StatusCodes.Status400BadRequest;
            return;
        }

        HttpHeaders headers = [];
        foreach (var (name, values) in request.Headers)
            headers.Add(name, values.ToString());
        string sender = SenderOf(context.Connection.RemoteIpAddress);
        var answer = service(new(request.Method, request.Path.Value ?? "", headers, body.ToArray(), sender));

        response.StatusCode = (int)answer.Status;
        foreach (string name in answer.Headers)
            response.Headers[name] = answer.Headers[name];
        await response.Body.WriteAsync(answer.Body, context.RequestAborted);
    }
}
