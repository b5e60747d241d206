/*
 * Provides tests with saves of simulated castles and runs ContentTool only if the wanted one is
 * not on the shelf yet. Within a process the castles are remembered; between processes a lock file
 * for each castle decides who simulates. The shelf is named by a hash of definitions, rules and
 * built assemblies, so a change to any of them begins an empty one. The tool's release build must
 * exist beforehand, because its files are hashed and run.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using System.Security.Cryptography;

namespace Tormelin.Tests;

/// <summary>A save of "./content simulate". It is kept among the artifacts until the definitions or the rules change.</summary>
/// <param name="LeftAt">When its player left it.</param>
internal sealed record SimulatedCastle(string Folder, DateTimeOffset LeftAt)
{
    private const int MostDays = 200;
    private const string Founded = "2026-06-01T08:00", TimeFile = "left.txt";

    private static readonly string artifacts = Path.GetFullPath(ContentFolder.File(".."));
    private static readonly string tool = Path.Combine(artifacts, "bin", "ContentTool", "release");
    private static readonly Lazy<string> shelf = new(OpenShelf);
    private static readonly ConcurrentDictionary<string, SimulatedCastle> known = [];

    /// <summary>
    /// A missing value leaves its place in the name empty: Get(null, 6) is kept as "day-level6" and
    /// runs with "--days 200 --level 6", while Get(200, 6) becomes a separate castle,
    /// "day200-level6".
    /// </summary>
    public static SimulatedCastle Get(int? day, int? level) => known.GetOrAdd($"day{day}-level{level}", name =>
    {
        string folder = Path.Combine(shelf.Value, name);
        using var turn = AwaitTurn(folder);
        // Looked up only once the lock is held, so whoever has waited finds the finished folder
        // and does not simulate again.
        if (!Directory.Exists(folder))
            Simulate(folder, ["--days", $"{day ?? MostDays}", .. level == null ? (string[])[] : ["--level", $"{level}"]]);
        return new(folder, DateTimeOffset.Parse(File.ReadAllText(Path.Combine(folder, TimeFile)), CultureInfo.InvariantCulture));
    });

    /// <summary>Several test processes run side by side; one simulates a castle, the others wait for it.</summary>
    private static FileStream AwaitTurn(string folder)
    {
        while (true)
        {
            try
            {
                return File.Open($"{folder}.lock", FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
            }
            catch (IOException) when (File.Exists($"{folder}.lock"))
            {
                // The lock file stays behind after use; it is the open handle that keeps others
                // out. Without the file the error has another cause, such as a missing folder, and
                // is passed on instead of being retried forever.
                Thread.Sleep(100);
            }
        }
    }

    private static void Simulate(string folder, string[] options)
    {
        // The tool writes under a name of its own beside the target, so a run that fails midway
        // never leaves a folder that Get would take for a castle.
        string draft = $"{folder}.{Guid.NewGuid():N}";
        string[] arguments =
            [Path.Combine(tool, "ContentTool.dll"), ContentFolder.File(""), "simulate", "--start", Founded, "--save", draft, .. options];
        using var process = Process.Start(new ProcessStartInfo("dotnet", arguments)
        {
            WorkingDirectory = Repository.File("."),
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        // Read alongside the output: if the error pipe filled up while only the output was read,
        // both processes would wait for each other.
        var errors = process.StandardError.ReadToEndAsync();
        string lastLine = process.StandardOutput.ReadToEnd().TrimEnd().Split('\n')[^1];
        process.WaitForExit();
        if (process.ExitCode != 0)
            throw new InvalidOperationException($"./content simulate {string.Join(' ', options)} has failed: {errors.Result}");

        // The last word of the tool's last line is the time at which the player left. It is stored
        // before the move, since Get reads it from every folder that bears a final name.
        File.WriteAllText(Path.Combine(draft, TimeFile), lastLine.Split(' ')[^1]);
        Directory.Move(draft, folder);
    }

    /// <summary>The folder for today's definitions and rules; those of earlier days go.</summary>
    private static string OpenShelf()
    {
        string[] folders =
        [
            ContentFolder.File("Model/Data"), ContentFolder.File("Model/Transaction"),
            Repository.File("assets/Definitions"), Repository.File("tools/ContentTool/Simulation"),
        ];
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        // Sorted, because the order in which files are listed may differ and would change the
        // hash. Subfolders are not entered.
        foreach (string file in folders.SelectMany(Directory.GetFiles).Order(StringComparer.Ordinal)
            .Append(Path.Combine(tool, "Vorn.Model.dll")).Append(Path.Combine(tool, "Vorn.Controller.dll")))
        {
            hash.AppendData(File.ReadAllBytes(file));
        }

        var today = Directory.CreateDirectory(Path.Combine(artifacts, "castles", Convert.ToHexString(hash.GetHashAndReset(), 0, 8)));
        // Age is counted from the last change to the current shelf, not from the clock. If that
        // was Thursday at 10:00, a shelf last changed on Wednesday at 9:00 goes and one of 11:00
        // stays.
        foreach (var other in today.Parent!.GetDirectories().Where(other => other.LastWriteTime < today.LastWriteTime.AddDays(-1)))
            other.Delete(recursive: true);
        return today.FullName;
    }
}
