using System.IO.Compression;
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Authentication;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using Common.Logging;
using Common.Network;
using Common.Network.Http;
using Common.Network.Http.Client;
using Common.Network.Rest;
using static Common.Tests.ScriptedPeer;

namespace Common.Tests;

public sealed class TransportTest
{
    private const string Ok = "HTTP/1.1 200 OK\r\n", Chunked = Ok + "Transfer-Encoding: chunked\r\n\r\n";
    private const string Hello = Ok + "Content-Length: 5\r\n\r\nhello";
    private const string Gzip = Ok + "Content-Encoding: x-gzip\r\n", Unterminated = "Unterminated Stream Encountered.";
    private const string TooLong = "Response is too long.";

    // What a server may send while it keeps the connection open.
    private static readonly TestCaseData[] ProperAnswers =
    [
        Case("by length", Hello + "more", "200 OK: hello"),
        Case("chunks", Chunked + "2\r\nhe\r\nA\r\nllo, world\r\n0\r\nX-Late: 1\r\n\r\n", "200 OK: hello, world"),
        Case("charset", Ok + "content-type: a/b; charset=utf-8\r\ncontent-length: 2\r\n\r\n\u00C3\u00A4", "200 OK: ä"),
        Case("no content", "HTTP/1.1 204 No Content\r\n\r\n", "204 No Content: "),
        Case("not modified", "HTTP/1.1 304 Not Modified\r\nContent-Length: 5\r\n\r\n", "304 Not Modified: "),
        Case("interim answer", "HTTP/1.1 100 Continue\r\n\r\n" + Hello, "200 OK: hello"),
        Case("error", "HTTP/1.1 404 Not at all here\r\nContent-Length: 2\r\n\r\nno", "404 Not at all here: no"),
    ];

    // What a server sends before it hangs up.
    private static IEnumerable<TestCaseData> OddAnswers =>
    [
        Case("to the end, with bare line feeds", "HTTP/1.0 200 OK\nA: b\n\nhello", "200 OK: hello"),
        Case("header without a colon", Ok + "rubbish\r\nhello", "200 OK: hello"),
        Case("chunked with a capital", Ok + "Transfer-Encoding: Chunked\r\n\r\n0", "200 OK: 0"),
        Case("gzip", Gzip + "\r\n" + Pack("hello"u8), "200 OK: hello"),
        Case("no reason", "HTTP/1.1 299 \r\n\r\nhello", "400 Bad Request: "),
        Case("rubbish", "\u00FF\0 is no status\n", "400 Bad Request: "),
        Case("nothing", "", Unterminated),
        Case("cut in the head", Ok + "Content-Le", Unterminated),
        Case("cut in the body", Ok + "Content-Length: 10\r\n\r\n12345678", "Response length does not match content length."),
        Case("cut in a chunk", Chunked + "5\r\nhel", Unterminated),
        Case("cut after a chunk", Chunked + "5\r\nhello\r\n", Unterminated),
        Case("cut in gzip", Gzip + "\r\n" + Pack("hello, world"u8)[..^10], Unterminated),
        Case("chunk extension", Chunked + "5;a=b\r\nhello\r\n0\r\n\r\n", "The input string '5;a=b' was not in a correct format."),
        Case("endless head", Ok + string.Concat(Enumerable.Repeat("A: b\r\n", 60_000)), TooLong),
        Case("huge body", Ok + "Content-Length: 99999999999\r\n\r\n", TooLong),
        Case("huge chunk", Chunked + "FFFFFFFF\r\n", TooLong),
        Case("gzip bomb", Gzip + "\r\n" + Pack(new byte[BufferedHttpResponse.MaxBodyLength + 1]), TooLong),
    ];

    [TestCaseSource(nameof(ProperAnswers))]
    public void BothTransportsReadAnAnswerWithoutWaitingForTheEnd(string answer, string expected)
    {
        using var peer = new ScriptedPeer(answer, staysOpen: true);

        Assert.That(Describe(Client(peer).Get<string>("/")), Is.EqualTo(expected));
        Assert.That(Describe(Client(peer, new WebClientHttpRequestFactory()).Get<string>("/")), Is.EqualTo(expected));
    }

    [TestCaseSource(nameof(OddAnswers))]
    public void AnOddAnswerEndsInAResultOrAFailure(string answer, string expected)
    {
        using var peer = new ScriptedPeer(answer);

        Assert.That(Describe(Begin(Client(peer)).Result.ResponseMessage), Is.EqualTo(expected));
    }

    [Test]
    public void WritesTheHeadInOrderAndReadsNoBodyAfterHead()
    {
        using var peer = new ScriptedPeer(Ok + "Content-Length: 5\r\n\r\n", staysOpen: true);
        var client = Client(peer, new SocketHttpRequestFactory(0) { Headers = { ["x-one"] = "a", ["X-TWO"] = "ä" } });
        client.RegisterInteceptor(new BasicSigningRequestInterceptor("", ""));

        var answer = client.Execute("/a?b={b}", HttpMethod.HEAD, null, new HttpHeaders { ["X-One"] = "b" }, "c d");

        Assert.That(Describe(answer), Is.EqualTo("200 OK: "));
        Assert.That(peer.NextRequest(), Is.EqualTo($"HEAD /a?b=c%20d HTTP/1.1\r\nHost: 127.0.0.1:{peer.Address.Port}\r\n"
            + "X-One: a,b\r\nX-Two: ?\r\nAuthorization: Basic Og==\r\nContent-Length: 0\r\n\r\n"));
    }

    [Test]
    public void ThePlatformsClientGetsHeadersAndOptions()
    {
        using var target = new ScriptedPeer(Ok + "Content-Encoding: gzip\r\nX-Meta: 1\r\n\r\n" + Pack("hello"u8));
        using var peer = new ScriptedPeer($"HTTP/1.1 307 Elsewhere\r\nLocation: {target.Address}\r\nContent-Length: 0\r\n\r\n");
        var factory = new WebClientHttpRequestFactory { AutomaticDecompression = DecompressionMethods.GZip };
        var entity = new HttpEntity("text", new() { ["Range"] = "bytes=1-2", ["Connection"] = "close" });

        var answer = Client(peer, factory).Post("/", entity);
        factory.AllowAutoRedirect = false;

        Assert.That((answer.GetString(), answer.Headers["x-meta"]), Is.EqualTo(("hello", "1")));
        Assert.That(target.NextRequest(), Does.Contain("Range: bytes=1-2").And.Contain("Content-Type: text/plain").And.EndWith("\ntext")
            .And.Not.Contain("close"));
        Assert.That(Client(peer, factory).Post("/", entity).Headers.Location, Is.EqualTo(target.Address));
    }

    [Test]
    public void RefusesLineEndsInTheHeadAndASecondRun()
    {
        using var peer = new ScriptedPeer(Hello);
        var factory = new SocketHttpRequestFactory(Patience);

        var answer = Client(peer, factory).Get<string>("/", new HttpHeaders { ["A"] = "b\r\nEvil: 1" });

        Assert.That((answer.GetError()!.Message, peer.Count), Is.EqualTo(("The head of an HTTP request must not hold line ends.", 0)));
        Assert.That(() => factory.GetLatestRequest()!.ExecuteAsync(null, null),
            Throws.InvalidOperationException.With.Message.EqualTo("Client HTTP request already executed or is currently executing."));
    }

    [TestCase("", TestName = "{m}(silent)")]
    [TestCase(Ok + "Content-Length: 5\r\n\r\nhe", TestName = "{m}(stalls in the body)")]
    public void GivesUpOnAPeerThatStalls(string answer)
    {
        using var peer = new ScriptedPeer(answer, staysOpen: true);

        var result = Begin(Client(peer, new SocketHttpRequestFactory(200))).Result;

        Assert.That((result.Error?.GetBaseException() as SocketException)?.SocketErrorCode, Is.EqualTo(SocketError.TimedOut));
        Assert.That((result.Cancelled, result.ResponseMessage.IsComplete), Is.EqualTo((false, false)));
    }

    [Test]
    public void GivesUpOnAPeerThatDrips([Values] bool isSecure)
    {
        // A handshake begins with a long record.
        var (scheme, begin) = isSecure ? ("https", "\x16\x03\x03\x40\0") : ("http", Ok + "\r\n");
        using var peer = new ScriptedPeer(_ => { }, stream =>
        {
            stream.Write(Encoding.Latin1.GetBytes(begin));
            for (int i = 0; i < 500; i++, Thread.Sleep(10))
                stream.WriteByte((byte)'a');
            return stream;
        });

        var result = Begin(new RestClient(new SocketHttpRequestFactory(100), $"{scheme}://{peer.Address.Authority}")).Result;

        Assert.That((result.Error?.GetBaseException() as SocketException)?.SocketErrorCode, Is.EqualTo(SocketError.TimedOut));
    }

    [Test]
    [Platform("Linux", Reason = "Others refuse a connection for which the queue has no room.")]
    public void GivesUpOnAHostThatDoesNotLetItConnect()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start(0);
        using var first = new TcpClient("127.0.0.1", ((IPEndPoint)listener.LocalEndpoint).Port);

        var result = Begin(new RestClient(new SocketHttpRequestFactory(200), $"http://{listener.LocalEndpoint}")).Result;

        Assert.That((result.Error?.GetBaseException() as SocketException)?.SocketErrorCode, Is.EqualTo(SocketError.TimedOut));
    }

    [Test]
    public void ACancelEndsTheWait([Values] bool isSocket)
    {
        using var peer = new ScriptedPeer("", staysOpen: true);
        ClientHttpRequestFactoryBase factory = isSocket ? new SocketHttpRequestFactory(0) : new WebClientHttpRequestFactory();
        var completion = Begin(Client(peer, factory));
        peer.NextRequest();

        factory.GetLatestRequest()!.CancelAsync();

        Assert.That((completion.Result.Cancelled, completion.Result.ResponseMessage.IsComplete), Is.EqualTo((true, false)));
    }

    [Test]
    public void TriesTheNextAddressOnlyWhileNothingWasSent([Values] bool hangsUp)
    {
        var log = new MemoryAppender();
        Log.RegisterAppenders(log);
        using var peer = new ScriptedPeer(hangsUp ? "" : Hello);
        var factory = new SocketHttpRequestFactory(Patience)
        {
            Lookup = _ => [IPAddress.IPv6Loopback, IPAddress.Parse("127.0.0.2"), IPAddress.Loopback, IPAddress.Loopback],
        };

        var answer = new RestClient(factory, $"http://castle.invalid:{peer.Address.Port}").Post("/account/create", "secret");
        Log.Logger.RemoveAppender(log);

        Assert.That((Describe(answer), peer.Count), Is.EqualTo((hangsUp ? "No response." : "200 OK: hello", 1)));
        Assert.That(log.Entries.Select(entry => entry.Contexts.First()), Is.EqualTo(Enumerable.Repeat("Http", hangsUp ? 2 : 1)));
    }

    [Test]
    public void RefusesACertificateThatNobodyVouchesFor([Values] bool isSocket)
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var now = TimeProvider.System.GetUtcNow();
        using var made = new CertificateRequest("CN=127.0.0.1", key, HashAlgorithmName.SHA256).CreateSelfSigned(now, now.AddDays(1));
        using var certificate = X509CertificateLoader.LoadPkcs12(made.Export(X509ContentType.Pfx), null);
        using var peer = new ScriptedPeer(_ => { }, plain =>
        {
            var secure = new SslStream(plain);
            secure.AuthenticateAsServer(certificate);
            return secure;
        });
        IClientHttpRequestFactory factory = isSocket ? new SocketHttpRequestFactory(Patience) : new WebClientHttpRequestFactory();

        var error = Begin(new RestClient(factory, $"https://{peer.Address.Authority}")).Result.Error!;

        Assert.That(error.GetBaseException(), Is.TypeOf<AuthenticationException>().And.Message.Contains("certificate"));
        Assert.That(peer.Count, Is.Zero);
    }

    [Test]
    public void ALookupFailsAsHostNotFoundAndZeroIsNoLimit()
    {
        var never = new TaskCompletionSource<IPAddress[]>();
        GetAddressListHandler[] failing = [_ => [], _ => throw new IOException(), _ => never.Task.Result];
        foreach (var lookup in failing)
        {
            Assert.That(() => DnsUtils.ResolveName("a.invalid", 50, lookup),
                Throws.TypeOf<SocketException>().With.Property("SocketErrorCode").EqualTo((SocketError)11001));
        }

        never.SetResult([]);
        IPAddress[] found = [IPAddress.IPv6Loopback, IPAddress.Broadcast, IPAddress.Any];
        Assert.That(
            DnsUtils.ResolveNameSorted("a.invalid", 0, _ => Task.Delay(50).ContinueWith(_ => found, TaskScheduler.Default).Result),
            Is.EqualTo([found[1], found[2], found[0]]));
    }

    private static TestCaseData Case(string name, string answer, string result) =>
        new TestCaseData(answer, result).SetArgDisplayNames(name);

    private static RestClient Client(ScriptedPeer peer, IClientHttpRequestFactory? factory = null) =>
        new(factory ?? new SocketHttpRequestFactory(Patience), peer.Address);

    private static Task<RestAsyncCompletedEventArgs> Begin(RestClient client)
    {
        var completion = new TaskCompletionSource<RestAsyncCompletedEventArgs>();
        client.GetAsync<string>("/", result =>
        {
            if (Thread.CurrentThread.IsThreadPoolThread || client.RequestFactory is WebClientHttpRequestFactory)
                completion.SetResult(result);
        });
        return completion.Task.WaitAsync(TimeSpan.FromMilliseconds(Patience));
    }

    private static string Describe(RestResponseMessage answer) =>
        answer.IsComplete ? $"{(int)answer.StatusCode} {answer.StatusDescription}: {answer.GetString()}" : answer.GetError()!.Message;

    private static string Pack(ReadOnlySpan<byte> bytes)
    {
        using var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.Fastest))
            gzip.Write(bytes);
        return Encoding.Latin1.GetString(packed.ToArray());
    }
}
