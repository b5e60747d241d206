/*
 * Checks what shows at the edges of the program: its output, what survives when it is killed, and
 * its answers to malformed or oversized requests. Serve starts it as a process of its own on the
 * fixture's data folder, and Connect gives each start a player with the same account, so that a
 * later process can be asked for what an earlier one stored. The HTTP cases need no such process:
 * they write raw bytes to a host inside the test. Whatever is opened goes through Keep, and the
 * fixture disposes of it.
 */
using System.Diagnostics;
using System.Net.Sockets;
using System.Text;

namespace Tormelin.Service;

/// <summary>The real program, with the game's content.</summary>
internal sealed class ServeTest : ServiceFixture
{
    private readonly string account = Secrets.NewKey();

    [Test]
    public void ServesTheContentOnLoopbackAndPrintsNothingButItsAddress()
    {
        var server = Serve("--announce", "-1");
        var player = Connect(server);

        Assert.That(server.Address.Host, Is.EqualTo("127.0.0.1"));
        Assert.That(player.Post("/sessions/create")["cvc"], Is.EqualTo("-1"));
        var cinema = player.Post("/promos", null).List.Single(gift => $"{gift["tc"]}".Contains(":9175,", StringComparison.Ordinal));
        Assert.That((long)cinema["tid"]!, Is.Zero);
        Assert.That(player.Redeem("OWNSPOON").List, Has.Length.EqualTo(1));
        Assert.That(player.Post("/social/friends", "{'off':0,'lim':20}").List, Is.Not.Empty);
        // The reply goes unchecked; code, login and connect run here so that anything they print
        // would show in the last check.
        player.Connect("larkspill", player.Login(player.Post("/account/code")["code"])["tok"]);

        // ReadToEnd returns only when the pipes close, so the process has to end first. Server has
        // already taken the address line, so nothing may be left.
        server.Process.Kill();
        Assert.That(server.Process.StandardOutput.ReadToEnd() + server.Process.StandardError.ReadToEnd(), Is.Empty);
    }

    [Test]
    public void KilledDuringUploadsItKeepsTheLastThatItConfirmedOrTheOneAfter()
    {
        static byte[] Numbered(int number) => [.. Enumerable.Repeat((byte)number, 2_000_000)];
        int confirmed = 0;
        for (int life = 0; life <= 4; life++)
        {
            var server = Serve();
            var player = Connect(server);
            string kept = Player.Md5(player.Restore().Bytes);
            // A kill can fall between storing an upload and answering it. With 3 confirmed, a
            // castle of threes or of fours is therefore right, but nothing older.
            if (life > 0)
                Assert.That(kept, Is.AnyOf(Player.Md5(Numbered(confirmed)), Player.Md5(Numbered(confirmed + 1))));

            Assert.That(player.Backup(Numbered(++confirmed)).Status, Is.EqualTo(200));
            // Fires once, after 0 to 149 ms. The upload before it has no such risk, so each life
            // confirms at least one.
            using (new Timer(_ => server.Process.Kill(), null, Random.Shared.Next(150), Timeout.Infinite))
            {
                while (player.Backup(Numbered(confirmed + 1)).Status == 200)
                    confirmed++;
            }

            // The next life opens the same data folder, so this process must be gone.
            Assert.That(server.Process.WaitForExit(60_000));
        }
    }

    /// <summary>
    /// The first case announces a body and sends none, so the refusal must come from the header
    /// alone.
    /// </summary>
    [TestCase("PUT /binary/progress HTTP/1.1\r\nHost: a\r\nContent-Length: 999999999\r\n\r\n", "413")]
    [TestCase("POST /promos HTTP/1.1\r\nHost: a\r\nTransfer-Encoding: chunked\r\n\r\nnonsense\r\n", "400")]
    [TestCase("GET /../data/service.db HTTP/1.1\r\nHost: a\r\n\r\n", "404")]
    [TestCase("OPTIONS * HTTP/1.1\r\nHost: a\r\n\r\n", "404")]
    [TestCase("\u0001\u0002 rubbish\r\n\r\n", "400")]
    public void AnswersWhatNoGameWouldSend(string request, string status)
    {
        var host = Keep(ServiceHost.Start(Keep(GameService.OpenShared(Settings)).Handle));
        using var client = new TcpClient(host.Address.Host, host.Address.Port);

        client.GetStream().Write(Encoding.ASCII.GetBytes(request));

        Assert.That(new StreamReader(client.GetStream()).ReadLine(), Does.StartWith($"HTTP/1.1 {status} "));
    }

    [Test]
    public void RefusesAnUploadThatIsTooLargeInsideTheGameToo() => Assert.That(
        Visit(Keep(GameService.OpenInGame(Settings))).Backup(new byte[ServiceRequest.MaxBodyLength + 1]).Status, Is.EqualTo(413));

    private Player Connect(Server server) => new(new SocketHttpRequestFactory(60_000), server.Address) { Account = account };

    private Server Serve(params string[] options)
    {
        string[] arguments = [typeof(ServiceHost).Assembly.Location, "--port", "0", "--data", DataFolder, "--key", Player.Key, .. options];
        var start = new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true, RedirectStandardError = true };
        return Keep(new Server(Process.Start(start)!));
    }

    private sealed record Server(Process Process) : IDisposable
    {
        /// <summary>
        /// Blocks until the program prints a line. If its output ends without one, its error text
        /// becomes the exception's message.
        /// </summary>
        public Uri Address { get; } = new(Process.StandardOutput.ReadLine() ?? throw new IOException(Process.StandardError.ReadToEnd()));

        public void Dispose()
        {
            Process.Kill();
            // The fixture deletes the data folder afterwards, so the process must have let go of
            // its files.
            Process.WaitForExit();
            Process.Dispose();
        }
    }
}
