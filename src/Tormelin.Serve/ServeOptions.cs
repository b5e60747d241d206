/*
 * Holds the settings of the service and reads them from the command line. Parse starts with the
 * defaults and passes them through With for each pair of name and value. A pair that is not
 * understood gives null, which stays null to the end, so one mistake refuses the whole line. When
 * a name is repeated, the last value counts.
 */
using System.Globalization;
using System.Net;
using System.Reflection;

namespace Tormelin.Service;

internal sealed record ServeOptions
{
    public const string Help = """
        serve [--port N] [--data DIR] [--key KEY] [--listen ADDRESS] [--announce VERSION]

          --port N            7480 unless given; 0 takes a free one
          --data DIR          where backups and cloud copies are kept
          --key KEY           what games must send; ServiceKey of Keys.props unless given
          --listen ADDRESS    127.0.0.1 unless given; 0.0.0.0 lets other computers in, over plain http
          --announce VERSION  asks games below this version code to update; -1 tells them that the game has moved
        """;

    public int Port { get; init; } = 7480;

    /// <summary>
    /// DoNotVerify gives the path even if the folder does not exist yet.
    /// </summary>
    public string Data { get; init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "TormelinService");

    /// <summary>
    /// The build has to put ServiceKey into the assembly's metadata. First throws without it, even
    /// when --key is given, as defaults are set before arguments are read.
    /// </summary>
    public string Key { get; init; } = typeof(ServeOptions).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
        .First(setting => setting.Key == "ServiceKey").Value!;

    public IPAddress Listen { get; init; } = IPAddress.Loopback;

    public int Announce { get; init; }

    /// <returns>None if the arguments make no sense.</returns>
    public static ServeOptions? Parse(string[] args) =>
        args.Chunk(2).Aggregate<string[], ServeOptions?>(new(), (options, pair) => options?.With(pair));

    /// <summary>
    /// An odd number of arguments leaves a last array of one, which fits no pattern; --help alone
    /// is refused that way too.
    /// </summary>
    private ServeOptions? With(string[] pair) => pair switch
    {
        ["--port", var text] when ushort.TryParse(text, CultureInfo.InvariantCulture, out ushort port) => this with { Port = port },
        ["--data", { Length: > 0 } folder] => this with { Data = Path.GetFullPath(folder) },
        ["--key", var key] => this with { Key = key },
        ["--listen", var text] when IPAddress.TryParse(text, out var address) => this with { Listen = address },
        ["--announce", var text] when int.TryParse(text, CultureInfo.InvariantCulture, out int code) => this with { Announce = code },
        _ => null,
    };
}
