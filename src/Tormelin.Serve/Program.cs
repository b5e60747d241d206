/*
 * Runs the game service as a console program until the process is asked to end. Main reads the
 * options and turns the outcome into an exit code: 0 after a normal end or --help, 2 for arguments
 * that make no sense, 1 when file, network or database fail. Serve sets up the log first, then the
 * data folder, the service and the HTTP host, since each builds on the one before.
 */
using System.Data.Common;
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using Common.Logging;

namespace Tormelin.Service;

internal static class Program
{
    private static int Main(string[] args)
    {
        if (ServeOptions.Parse(args) is not { } options)
        {
            Console.WriteLine(ServeOptions.Help);
            return args is ["--help"] ? 0 : 2;
        }

        try
        {
            Serve(options);
            return 0;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or SocketException or DbException)
        {
            Console.Error.WriteLine($"The service cannot start with {options.Data}: {failure.Message}");
            return 1;
        }
    }

    private static void Serve(ServeOptions options)
    {
        Log.RegisterAppenders(new ConsoleAppender());
        // The file holds what opens every account.
        if (!OperatingSystem.IsWindows())
            Directory.CreateDirectory(options.Data, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);

        // Three folders above the program's own, whatever the current directory is:
        // /srv/bin/Release/net leads to /srv/content.
        string content = Path.GetFullPath("../../../content", AppContext.BaseDirectory);
        using var service = GameService.OpenShared(
            new ServiceSettings(options.Data, content, options.Key, TimeProvider.System) { AnnouncedVersion = options.Announce });
        // Declared after the service and so disposed before it: the host is gone by the time the
        // database closes.
        using var host = ServiceHost.Start(service.Handle, options.Listen, options.Port);
        // Taken from the running host, because with port 0 the number is known only now.
        var address = new UriBuilder(host.Address);
        // A wildcard address is no use to other computers, so one of this machine's own is shown;
        // if none is found the wildcard stays.
        if ((options.Listen.Equals(IPAddress.Any) || options.Listen.Equals(IPAddress.IPv6Any)) && FindOwnAddress() is { } own)
            address.Host = own.ToString();
        Console.WriteLine(address.Uri.GetLeftPart(UriPartial.Authority));
        host.WaitForShutdown();
    }

    /// <summary>Where other computers reach this one; first of all through the network that leads further.</summary>
    private static IPAddress? FindOwnAddress() =>
        (from network in NetworkInterface.GetAllNetworkInterfaces()
         where network.OperationalStatus == OperationalStatus.Up && network.NetworkInterfaceType != NetworkInterfaceType.Loopback
         let properties = network.GetIPProperties()
         orderby properties.GatewayAddresses.Count > 0 descending
         from entry in properties.UnicastAddresses
         where entry.Address.AddressFamily == AddressFamily.InterNetwork
         select entry.Address).FirstOrDefault();
}
