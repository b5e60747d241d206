using System.Collections.Concurrent;
using System.Net;
using System.Text;
using System.Text.Json.Nodes;
using Tormelin.Service;

namespace Tormelin.Tests;

/// <summary>The hosted service on a port of this computer, for games that reach it through their sockets. It can be made to fail.</summary>
internal sealed class TestHost : IDisposable
{
    private const string Key = "the key of the tests";

    private readonly string folder = Directory.CreateTempSubdirectory("tormelin-host").FullName;
    private readonly ConcurrentQueue<ServiceRequest> requests = [];
    private readonly TaskCompletionSource end = new();
    private readonly GameService service;
    private readonly ServiceHost host;

    public TestHost(int announcedVersion = 0)
    {
        service = GameService.OpenShared(new(folder, Assets.Root, Key, TimeProvider.System) { AnnouncedVersion = announcedVersion });
        host = ServiceHost.Start(request =>
        {
            var answer = Interfere?.Invoke(request) ?? service.Handle(request);
            requests.Enqueue(request);
            return answer;
        });
    }

    /// <summary>Answers in the service's place, unless it returns null.</summary>
    public Func<ServiceRequest, ServiceAnswer?>? Interfere { get; set; }

    /// <summary>A game that uses this host.</summary>
    /// <param name="online">Further keys of the section "online".</param>
    public GameSetup Setup(string online = "") =>
        new() { Configuration = $"{Config.ChangesForHost(host.Address)}analytics.publickey = \"{Key}\"\n{online}" };

    /// <summary>From now on requests whose path begins so get this answer, and all others the service's.</summary>
    public void Fail(string path, HttpStatusCode status = HttpStatusCode.ServiceUnavailable, string body = "") => Interfere = request =>
        request.Path.StartsWith(path, StringComparison.Ordinal) ? new(status, Encoding.UTF8.GetBytes(body), "application/json") : null;

    /// <summary>From now on requests whose path begins so get no answer.</summary>
    public void FallSilent(string path = "/") => Interfere = request =>
    {
        if (request.Path.StartsWith(path, StringComparison.Ordinal))
            end.Task.Wait();
        return null;
    };

    /// <summary>The requests that were kept waiting get the service's answer.</summary>
    public void EndSilence() => end.TrySetResult();

    /// <summary>The insides of the envelopes that were posted to a path, and answered.</summary>
    public List<JsonNode> Envelopes(string path) =>
    [
        .. requests
            .Where(request => request is { Method: "POST" } && request.Path == path)
            .Select(request => JsonNode.Parse((string)JsonNode.Parse(request.Body)!["cont"]!)!),
    ];

    /// <summary>The records in them.</summary>
    public List<JsonNode> Records(string path) =>
        [.. Envelopes(path).SelectMany(envelope => envelope["data"]!.AsArray()).OfType<JsonNode>()];

    public void Dispose()
    {
        EndSilence();
        host.Dispose();
        service.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
