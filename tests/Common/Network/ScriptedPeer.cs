using System.Collections.Concurrent;
using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.RegularExpressions;

namespace Common.Tests;

/// <summary>A server on loopback that reads each request and then does what the test says. Bytes are written as Latin-1 texts.</summary>
internal sealed class ScriptedPeer : IDisposable
{
    /// <summary>In milliseconds; only a failing test waits so long.</summary>
    public const int Patience = 60_000;

    private readonly TcpListener listener;
    private readonly BlockingCollection<string> requests = [];

    /// <param name="staysOpen">After its answer it waits for the client to hang up.</param>
    public ScriptedPeer(string answer, bool staysOpen = false) : this(stream =>
    {
        stream.Write(Encoding.Latin1.GetBytes(answer));
        if (staysOpen)
            stream.ReadByte();
    })
    { }

    /// <param name="wrap">Lies between the connection and the requests.</param>
    public ScriptedPeer(Action<Stream> answer, Func<Stream, Stream>? wrap = null)
    {
        listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        Address = new Uri($"http://{listener.LocalEndpoint}/");
        new Thread(() => Serve(answer, wrap ?? (stream => stream))) { IsBackground = true }.Start();
    }

    public Uri Address { get; }

    /// <summary>How many requests have come and were not asked for.</summary>
    public int Count => requests.Count;

    public string NextRequest() => requests.TryTake(out string? request, Patience) ? request : throw new TimeoutException();

    public void Dispose() => listener.Dispose();

    private void Serve(Action<Stream> answer, Func<Stream, Stream> wrap)
    {
        while (true)
        {
            try
            {
                using var client = listener.AcceptTcpClient();
                using var stream = wrap(client.GetStream());
                requests.Add(Read(stream));
                answer(stream);
            }
            catch (Exception failure) when (failure is IOException or System.Security.Authentication.AuthenticationException)
            {
                // The client hung up.
            }
            catch (Exception failure) when (failure is SocketException or InvalidOperationException)
            {
                return;
            }
        }
    }

    private static string Read(Stream stream)
    {
        string head = "";
        while (!head.EndsWith("\r\n\r\n", StringComparison.Ordinal))
            head += stream.ReadByte() is >= 0 and int next ? (char)next : throw new EndOfStreamException();
        byte[] body = new byte[int.Parse("0" + Regex.Match(head, @"Content-Length: (\d+)").Groups[1], CultureInfo.InvariantCulture)];
        if (body.Length > 0)
            stream.ReadExactly(body);
        return head + Encoding.Latin1.GetString(body);
    }
}
