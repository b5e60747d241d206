using System.Net;
using System.Text.Json.Nodes;
using Common.Serialization;
using Tormelin.Service;

namespace Tormelin.Tests;

/// <summary>The client alone, against a back end that gives one answer to everything.</summary>
public sealed class ClientTest
{
    private readonly List<LocalRequestFactory> factories = [];
    private readonly List<ServiceRequest> requests = [];
    private readonly RemoteMetaData identity = new() { VersionName = "0.1", VersionCode = 190, UniqueDeviceId = "device", Language = "en" };
    private readonly BackEnd backEnd;
    private Func<ServiceAnswer> answer = () => new(HttpStatusCode.OK, "DE"u8.ToArray(), "text/plain");

    public ClientTest() => backEnd = new(LocalRequestFactory.BaseAddress, timeout =>
    {
        factories.Add(new(request =>
        {
            requests.Add(request);
            return answer();
        }, timeout));
        return factories[^1];
    });

    [Test]
    public void AfterTheStartOnlyRequestsThatBlockGiveUpSoon()
    {
        var mvc = new MvcHandler();
        using var module = new RemoteModule(mvc, PlayerProxy.ID, new(), null, backEnd, "key", identity, TimeProvider.System);
        Assert.That(factories.Select(factory => factory.TimeoutMilliseconds), Is.EqualTo([5000, 5000]));

        answer = () => throw new IOException("Away.");
        mvc.Controller.ExecuteCommand(new RemoteStartupNotification());
        Assert.That(factories.Select(factory => factory.TimeoutMilliseconds), Is.EqualTo([300_000, 10_000]));
        Assert.That(mvc.Controller.HasCommand(RemotePromoRequestNotification.ID), Is.False, "there is no account");
    }

    [Test]
    public void ANewSessionIdGoesIntoTheNextEnvelope()
    {
        var mvc = new MvcHandler();
        using var module = new RemoteModule(mvc, PlayerProxy.ID, new(), null, backEnd, "key", identity, TimeProvider.System);
        module.SetSessionId("second-sitting");
        mvc.Controller.ExecuteCommand(new RemoteStartupNotification());

        Assert.That(module.GetMetaData().SessionId, Is.EqualTo("second-sitting"));
        Assert.That(JsonNode.Parse(requests.Single().Body)!.ToJsonString(), Does.Contain("second-sitting"));
    }

    [Test]
    public async Task ARequestThatIsCancelledBeforeItsAnswerEndsAsCancelled()
    {
        var (released, cancelled) = (new TaskCompletionSource(), new TaskCompletionSource<bool>());
        var usual = answer;
        answer = () =>
        {
            released.Task.Wait();
            return usual();
        };
        var rest = backEnd.CreateClient(0);
        var client = new RemoteClient(rest, rest, identity, new(), TimeProvider.System);
        RemoteModule.CancelRequest(null);
        RemoteModule.CancelRequest(client.PostAsync(new SessionData().Uri, null, completion => cancelled.SetResult(completion.Cancelled)));
        released.SetResult();
        Assert.That(await cancelled.Task);
    }

    [Test]
    public async Task ATicketHasEveryKeyAndItsAnswerMayBeAFile()
    {
        var rest = backEnd.CreateClient(0);
        var json = new JsonHandler(new() { IncludeDefaultValuesOnSerialize = true, IncludeNullValuesOnSerialize = true });
        var client = new RemoteClient(rest, rest, identity, json, TimeProvider.System);
        var (ticket, file) = (new SupportTicketData(), new TaskCompletionSource<byte[]?>());
        client.PostAsyncForFile(ticket.Uri, ticket, completion => file.SetResult(completion.ResponseMessage.GetBody<byte[]>()));

        Assert.That(await file.Task, Is.EqualTo("DE"u8.ToArray()));
        var content = JsonNode.Parse((string)JsonNode.Parse(requests.Single().Body)!["cont"]!)!;
        Assert.That(content["data"]!.ToJsonString(), Is.EqualTo("""[{"msg":null,"t":"bug","lng":"en"}]"""));
    }

    [Test]
    public void TheEndWaitsForWhatMustBeDeliveredButNotForEver()
    {
        var rest = backEnd.CreateClient(0);
        var proxy = new RemoteProxy(new(rest, rest, identity, new(), TimeProvider.System));
        var speak = new TaskCompletionSource();
        bool isAnswered = false;
        answer = () =>
        {
            speak.Task.Wait();
            Thread.Sleep(50);
            isAnswered = true;
            return new(HttpStatusCode.OK);
        };
        proxy.Deliver(new GoogleCloudResetData());
        proxy.AwaitDeliveries(TimeSpan.FromMilliseconds(10));

        speak.SetResult();
        proxy.AwaitDeliveries(TimeSpan.FromMinutes(1));
        Assert.That(isAnswered);
    }

    [Test]
    public void TheCountryIsUnknownWithoutAnAnswer()
    {
        Assert.That((Config.ResolveCountryCode(backEnd), requests[0].Path), Is.EqualTo(("DE", "/sessions/countrycode")));
        answer = () => throw new IOException("Away.");
        Assert.That(Config.ResolveCountryCode(backEnd), Is.Null);
    }
}
