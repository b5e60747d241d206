using System.Data.Common;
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

        string content = Path.GetFullPath("../../../content", AppContext.BaseDirectory);
        using var service = GameService.OpenShared(
            new ServiceSettings(options.Data, content, options.Key, TimeProvider.System) { AnnouncedVersion = options.Announce });
        using var host = ServiceHost.Start(service.Handle, options.Listen, options.Port);
        Console.WriteLine(host.Address.GetLeftPart(UriPartial.Authority));
        host.WaitForShutdown();
    }
}
