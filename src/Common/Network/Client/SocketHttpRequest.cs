using System.Diagnostics;
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using Common.Logging;

namespace Common.Network.Http.Client;

/// <summary>One HTTP/1.1 exchange over TCP, with TLS for "https".</summary>
#pragma warning disable CA1001 // each attempt closes its own connection
public class SocketHttpRequest : ClientHttpRequestBase
#pragma warning restore CA1001
{
    /// <summary>How many times as long as a single read the whole exchange may take.</summary>
    private const int LongestExchange = 6;

    private const string EOL = "\r\n";
    private const string Protocol = "HTTP/1.1";

    private static readonly TimeSpan CancelCheckInterval = TimeSpan.FromMilliseconds(50);

    private readonly GetAddressListHandler lookup;
    private volatile Socket? client;

    internal SocketHttpRequest(Uri uri, HttpMethod method, GetAddressListHandler lookup) : base(uri, method) => this.lookup = lookup;

    protected override IClientHttpResponse? DoExecute(byte[] body) =>
        TryAddresses(body, failure => Log.Error(LogContext, "{0} {1}: {2}", Method, Uri.AbsolutePath, failure.Message));

    protected override IClientHttpResponse? DoExecuteAsync(byte[] body)
    {
        Exception? last = null;
        return TryAddresses(body, failure => last = failure)
            ?? throw last ?? new InvalidOperationException($"No ip addresses resolved for hostname {Uri.Host}.");
    }

    protected override void Abort() => client?.Dispose();

    protected virtual bool ValidateServerCertificate(
        object sender, X509Certificate? certificate, X509Chain? chain, SslPolicyErrors policyErrors) =>
        policyErrors == SslPolicyErrors.None;

    private SocketHttpResponse? TryAddresses(byte[] body, Action<Exception> failed)
    {
        foreach (var address in DnsUtils.ResolveNameSorted(Uri.IdnHost, SendTimeout, lookup))
        {
            bool isSent = false;
            // The system's limit is for a single read; a host that sends a byte now and then would never reach it.
            using var patience = new CancellationTokenSource(ReceiveTimeout > 0 ? ReceiveTimeout * LongestExchange : Timeout.Infinite);
            try
            {
                using var socket = client = new Socket(address.AddressFamily, SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
                using var end = patience.Token.Register(socket.Dispose);
                Connect(socket, address);
                using var stream = OpenStream(socket);
                isSent = true;
                WriteToStream(stream, body);
                return SocketHttpResponse.ParseStream(stream, Method);
            }
            catch (Exception failure)
            {
                failed(patience.IsCancellationRequested ? new SocketException((int)SocketError.TimedOut) : failure);
            }

            // The server may have acted on the request: sent again, it could make a second account or booking.
            if (isSent || IsCancelled)
                break;
        }

        return null;
    }

    /// <summary>A blocking connect would heed neither a limit nor a cancel.</summary>
    private void Connect(Socket socket, IPAddress address)
    {
        var watch = Stopwatch.StartNew();
        socket.Blocking = false;
        try
        {
            socket.Connect(address, Uri.Port);
        }
        catch (SocketException pending) when (pending.SocketErrorCode is SocketError.WouldBlock or SocketError.InProgress)
        {
            while (!IsCancelled && !socket.Poll(CancelCheckInterval, SelectMode.SelectWrite) && !socket.Poll(0, SelectMode.SelectError))
            {
                if (SendTimeout > 0 && watch.ElapsedMilliseconds >= SendTimeout)
                    throw new SocketException((int)SocketError.TimedOut);
            }

            if (socket.GetSocketOption(SocketOptionLevel.Socket, SocketOptionName.Error) is int error and not 0)
                throw new SocketException(error);
        }

        if (IsCancelled)
            throw new OperationCanceledException();
        socket.Blocking = true;
        socket.SendTimeout = SendTimeout;
        socket.ReceiveTimeout = ReceiveTimeout;
    }

    private Stream OpenStream(Socket socket)
    {
        var plain = new NetworkStream(socket);
        if (Uri.Scheme != Uri.UriSchemeHttps)
            return plain;

        var secure = new SslStream(plain, leaveInnerStreamOpen: false, ValidateServerCertificate);
        try
        {
            secure.AuthenticateAsClient(Uri.IdnHost);
            return secure;
        }
        catch
        {
            secure.Dispose();
            throw;
        }
    }

    private void WriteToStream(Stream stream, byte[] body)
    {
        string head = $"{Method} {Uri.PathAndQuery} {Protocol}{EOL}Host: {Uri.Host}:{Uri.Port}{EOL}"
            + string.Concat(Headers.Select(name => $"{name}: {Headers[name]}{EOL}")) + EOL;
        stream.Write(Encoding.ASCII.GetBytes(head));
        if (body.Length > 0)
            stream.Write(body);
        stream.Flush();
    }
}
