using System.Net;
using System.Net.Sockets;

namespace Common.Network;

/// <summary>Finds the addresses of a host within a time limit; 0 is no limit.</summary>
public static class DnsUtils
{
    /// <exception cref="SocketException">Host not found, whatever the reason was.</exception>
    public static IPAddress[] ResolveName(string hostName, int timeoutMilliseconds, GetAddressListHandler? lookup = null)
    {
        if (IPAddress.TryParse(hostName, out var literal))
            return [literal];

        lookup ??= Dns.GetHostAddresses;
        var search = Task.Factory.StartNew(() => lookup(hostName), default, TaskCreationOptions.LongRunning, TaskScheduler.Default);
        Task.WaitAny([search], timeoutMilliseconds > 0 ? timeoutMilliseconds : Timeout.Infinite);
        // Looking at the failure keeps it from being reported as one that nobody saw.
        search.ContinueWith(failed => failed.Exception, default, TaskContinuationOptions.OnlyOnFaulted, TaskScheduler.Default);
        return search is { IsCompletedSuccessfully: true, Result.Length: > 0 }
            ? search.Result
            : throw new SocketException((int)SocketError.HostNotFound);
    }

    /// <summary>IPv4 first, then IPv6, then the others.</summary>
    /// <inheritdoc cref="ResolveName"/>
    public static IPAddress[] ResolveNameSorted(string hostName, int timeoutMilliseconds, GetAddressListHandler? lookup = null) =>
    [
        .. ResolveName(hostName, timeoutMilliseconds, lookup).OrderBy(address => address.AddressFamily switch
        {
            AddressFamily.InterNetwork => 0,
            AddressFamily.InterNetworkV6 => 1,
            _ => 2,
        }),
    ];
}
