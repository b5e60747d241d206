/*
 * Checks the signed requests that BackendVask sends, against a scripted peer that answers with an
 * empty reply. Each case in Calls pairs a call with the expected method, path and JSON message;
 * SendsASignedQuery takes the message and its signature out of the query and checks both.
 */
using System.Text;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Common.Tests;
using Common.Utility;

namespace Vorn.Model.Tests;

public sealed class BackendVaskTest
{
    /// <summary>
    /// The name contains &amp; to show that the message is escaped, since the pattern for container
    /// ends at the first &amp;. Nine seconds after the Unix epoch are sent as 9, not as ticks.
    /// </summary>
    private static readonly TestCaseData[] Calls =
    [
        Case("game", backend => backend.GetGameMeta(new() { GameId = 7 }, null), "GET /v1/game", """{"action":"get","id":7}"""),
        Case("known user", backend => Ask(backend, 5), "GET /v1/user", """{"action":"get","id":5}"""),
        Case("new user", backend => Ask(backend, null), "POST /v1/user", """{"action":"set","data":{}}"""),
        Case("name", backend => backend.SetUserMeta(new() { Username = "a&b", LastLogin = DateTime.UnixEpoch.AddSeconds(9).Ticks }, null),
            "POST /v1/user", """{"action":"set","data":{"name":"a&b","lastlogin":9}}"""),
    ];

    [TestCaseSource(nameof(Calls))]
    public void SendsASignedQuery(Action<BackendVask> call, string start, string message)
    {
        using var peer = new ScriptedPeer("HTTP/1.1 204 No Content\r\n\r\n");
        using var backend = new BackendVask(peer.Address, "api key", "hash key");

        call(backend);

        string request = peer.NextRequest();
        var query = Regex.Match(request, $@"^{start}\?container=([^&]+)&h=(\S+) ").Groups;
        string json = Uri.UnescapeDataString(query[1].Value), signature = Uri.UnescapeDataString(query[2].Value);
        var members = JsonNode.Parse(json)!.AsObject();
        // The member ts must be present, but its value is not compared, so it is taken out first.
        Assert.That(members.Remove("ts") && JsonNode.DeepEquals(members, JsonNode.Parse(message)), json);
        // The signature covers the exact text that was sent, so the parsed copy will not do.
        Assert.That(Convert.FromBase64String(signature), Is.EqualTo(HashHelper.GetHmacSha1Hash(Encoding.UTF8.GetBytes(json), "hash key")));
        Assert.That(request, Does.Contain("X-Gameserver-Apikey: api key\r\n"));
    }

    private static TestCaseData Case(string name, Action<BackendVask> call, string start, string message) =>
        new TestCaseData(call, start, message).SetArgDisplayNames(name);

    private static void Ask(BackendVask backend, long? user)
    {
        var proxy = new BackendProxy(backend);
        proxy.SetUserId(user);
        proxy.RequestUserData();
    }
}
