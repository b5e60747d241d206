using System.Diagnostics;

namespace Crash;

/// <summary>Runs the killer once more on a disk of two megabytes, which only its own processes see.</summary>
internal static class SmallDisk
{
    public static int Run(int kills)
    {
        string disk = Directory.CreateTempSubdirectory("disk").FullName;
        string command =
            $"mount -t tmpfs -o size=2m tmpfs {disk} && TMPDIR={disk} exec dotnet "
                + $"exec {typeof(SmallDisk).Assembly.Location} {kills} full here";
        using var process = Process.Start("unshare", ["--user", "--map-root-user", "--mount", "sh", "-c", command]);
        process.WaitForExit();
        Directory.Delete(disk);
        return process.ExitCode;
    }
}
