using System.Collections.Specialized;
using System.Text.RegularExpressions;
using Common.Network.Http;
using Common.Network.Http.Client;
using Common.Network.Rest;

namespace Common.Tests;

public sealed class RestClientTest
{
    private const string Text = "Content-Type: text/plain;charset=ISO-8859-1|", Accept = "Accept: text/plain,*/*|";
    private const string Empty = "Content-Length: 0||";

    private static readonly Dictionary<string, object?> Named = new() { ["a"] = "x y" };

    private static readonly TestCaseData[] Requests =
    [
        Case(c => c.Get<string>("/{a}", 1.5), $"GET /api/1.5|{Accept}{Empty}"),
        Case(c => c.GetAsync<byte[]>("/{a}", null, Named), $"GET /api//x%20y|Accept: application/octet-stream,*/*|{Empty}"),
        Case(c => c.Get("/a", "b"), $"GET /api/a|{Text}Content-Length: 1||b"),
        Case(c => c.HeadAsync(new Uri("a", UriKind.Relative), null), $"HEAD /api/a|{Empty}"),
        Case(c => c.Delete("/a"), $"DELETE /api/a|{Empty}"),
        Case(c => c.Options("{a}", Named), $"OPTIONS /api/x%20y|{Empty}"),
        Case(c => c.PostAsync<string>("/text", "ä€", null), $"POST /api/text|{Accept}{Text}Content-Length: 2||ä?"),
        Case(c => c.Put("/a", new HttpEntity("ä", new() { ["content-type"] = "a/b;charset=UTF-8" })),
            "PUT /api/a|Content-Type: a/b;charset=UTF-8|Content-Length: 2||\u00C3\u00A4"),
        Case(c => c.ExchangeAsync("/a", HttpMethod.PATCH, new HttpEntity(new byte[] { 65 }), null),
            "PATCH /api/a|Content-Type: application/octet-stream|Content-Length: 1||A"),
        Case(c => c.Post("/form", new NameValueCollection { { "a", "1" }, { "a", "x y!" }, { "b", null } }),
            "POST /api/form|Content-Type: application/x-www-form-urlencoded|Content-Length: 14||a=1&a=x+y%21&b"),
    ];

    [TestCaseSource(nameof(Requests))]
    public void Sends(Action<RestClient> send, string expected) => Assert.That(Sent(send), Is.EqualTo(expected));

    [Test]
    public void WritesParts()
    {
        string sent = Sent(client => client.Post("/", new Dictionary<string, object> { ["x"] = "a", ["y"] = new byte[] { 0xE4 } }));

        string boundary = Regex.Match(sent, @"multipart/form-data;boundary=([-\w]{30,40})\|").Groups[1].Value;
        Assert.That(sent, Does.EndWith(
            $"||--{boundary}|Content-Disposition: form-data; name=\"x\"|{Text}|a|"
            + $"--{boundary}|Content-Disposition: form-data; name=\"y\"|Content-Type: application/octet-stream||ä|--{boundary}--|"));
    }

    [Test]
    public void WhatCannotBeBuiltThrowsAndWhatFailsOnTheWayDoesNot()
    {
        var client = new RestClient(new SocketHttpRequestFactory(1));

        Assert.That(() => client.Head("/a"), Throws.ArgumentException.With.Message.StartsWith("'/a' is not an absolute URI"));
        Assert.That(() => client.Post("http://127.0.0.1:1/", 5), Throws.TypeOf<RestClientException>().With.Message.EndsWith("Int32]"));
        var answer = client.Post("http://127.0.0.1:1/", new Dictionary<string, object> { ["x"] = 5 });
        Assert.That((answer.IsComplete, answer.HasBody, answer.HasError, answer.GetStringOrEmpty()), Is.EqualTo((false, false, true, "")));
        Assert.That(answer.GetError()!.Message, Does.EndWith("for part type [Int32]"));
    }

    [TestCase("302 Found", null)]
    [TestCase("404 Gone away", "NotFound: Gone away")]
    [TestCase("599 Odd", "599: Odd")]
    public void ReadsTheAnswer(string status, string? error)
    {
        using var peer = new ScriptedPeer($"HTTP/1.1 {status}\r\nContent-Type: application/x-www-form-urlencoded\r\n\r\na=x+y%21=&b&a=2");

        using var answer = new RestClient(new SocketHttpRequestFactory(ScriptedPeer.Patience), peer.Address).Get<string>("/");

        var form = answer.GetBody<NameValueCollection>()!;
        Assert.That((answer.HasError, answer.GetError()?.Message), Is.EqualTo((error is not null, error)));
        Assert.That((form["a"], form.Keys[1], form["b"]), Is.EqualTo(("x y!=,2", "b", (string?)null)));
        Assert.That((answer.GetString(), answer.GetBody<Uri>()), Is.EqualTo(("a=x+y%21=&b&a=2", (Uri?)null)));
    }

    private static TestCaseData Case(Action<RestClient> send, string sent) =>
        new TestCaseData(send, sent).SetArgDisplayNames(sent.Split('|')[0]);

    /// <summary>The request without protocol and host, with | for each line end.</summary>
    private static string Sent(Action<RestClient> send)
    {
        using var peer = new ScriptedPeer("HTTP/1.1 204 No Content\r\n\r\n");
        send(new RestClient(new SocketHttpRequestFactory(ScriptedPeer.Patience), peer.Address + "api/"));
        return Regex.Replace(peer.NextRequest(), " HTTP/1.1\r\nHost: [^\r]*", "").Replace("\r\n", "|", StringComparison.Ordinal);
    }
}
