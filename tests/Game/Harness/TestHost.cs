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
    private Func<ServiceRequest, ServiceAnswer?>? ownInterference;
    private int heldRequests;

    public TestHost(int announcedVersion = 0)
    {
        service = GameService.OpenShared(new(folder, Assets.Root, Key, TimeProvider.System) { AnnouncedVersion = announcedVersion });
        host = ServiceHost.Start(request =>
        {
            // What a test has written itself may block too.
            var interfere = Interfere;
            var answer = (interfere is null || interfere == ownInterference ? interfere?.Invoke(request) : Hold(() => interfere(request)))
                ?? service.Handle(request);
            requests.Enqueue(request);
            return answer;
        });
    }

    /// <summary>Answers in the service's place, unless it returns null.</summary>
    public Func<ServiceRequest, ServiceAnswer?>? Interfere { get; set; }

    /// <summary>Some request is kept waiting, so that no frame may wait for the answers.</summary>
    public bool IsHolding => Volatile.Read(ref heldRequests) > 0;

    /// <summary>A game that uses this host.</summary>
    /// <param name="online">Further keys of the section "online".</param>
    public GameSetup Setup(string online = "") =>
        new() { Host = this, Configuration = $"{Config.ChangesForHost(host.Address)}analytics.publickey = \"{Key}\"\n{online}" };

    /// <summary>From now on requests whose path begins so get this answer, and all others the service's.</summary>
    public void Fail(string path, HttpStatusCode status = HttpStatusCode.ServiceUnavailable, string body = "") =>
        InterfereWith(path, () => new(status, Encoding.UTF8.GetBytes(body), "application/json"));

    /// <summary>From now on requests whose path begins so get no answer.</summary>
    public void FallSilent(string path = "/") => InterfereWith(path, () => Hold(() =>
    {
        end.Task.Wait();
        return null;
    }));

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

    private void InterfereWith(string path, Func<ServiceAnswer?> answer) =>
        Interfere = ownInterference = request => request.Path.StartsWith(path, StringComparison.Ordinal) ? answer() : null;

    private ServiceAnswer? Hold(Func<ServiceAnswer?> answer)
    {
        Interlocked.Increment(ref heldRequests);
        try
        {
            return answer();
        }
        finally
        {
            Interlocked.Decrement(ref heldRequests);
        }
    }
}
