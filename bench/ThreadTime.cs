using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Bench;

/// <summary>The processor time of this thread, to which other programs add nothing. Outside Linux it is the clock.</summary>
internal static class ThreadTime
{
    private const int ThreadClock = 3;

    public static double Milliseconds => OperatingSystem.IsLinux() && GetTime(ThreadClock, out var time) == 0
        ? time.Seconds * 1e3 + time.Nanoseconds / 1e6
        : Stopwatch.GetElapsedTime(0).TotalMilliseconds;

    [DllImport("libc", EntryPoint = "clock_gettime")]
    [DefaultDllImportSearchPaths(DllImportSearchPath.SafeDirectories)]
    private static extern int GetTime(int clock, out TimeSpec time);

    private readonly record struct TimeSpec(long Seconds, long Nanoseconds);
}
