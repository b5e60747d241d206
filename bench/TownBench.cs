using System.Diagnostics;
using Vorn.Scenic;

namespace Bench;

/// <summary>Every frame of a minute in the town of day 120, seen from as far away as can be, without the graphics driver.</summary>
internal static class TownBench
{
    private const int Days = 120, Frames = 3600;

    public static void Run()
    {
        using var running = new RunningGame(Days);
        var camera = running.Game.Mvc.Model.RequireProxy<ScenicViewProxy>().CameraManager.MainCamera;
        camera.OrthographicSize = camera.MaxOrthographicSize;
        // Until the streets have filled.
        Pass();
        Measure("while wishes come and goods ripen");
        // A new wish or a new bubble is new objects. The wishes run out first, and all that is being made gets ready.
        running.Game.Mvc.View.Mediator<ScenicCitizenTaskMediator>()!.SetCreateTaskTimer(-1);
        running.Clock.Advance((float)TimeSpan.FromDays(1).TotalSeconds);
        Pass();
        Measure("at rest, with one poll of the service");

        void Pass()
        {
            for (int i = 0; i < 2 * Frames; i++)
                running.Step();
        }

        void Measure(string when)
        {
            var (times, bytes) = (new double[Frames], new long[Frames]);
            for (int i = 0; i < Frames; i++)
            {
                var (start, before) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
                running.Step();
                times[i] = Stopwatch.GetElapsedTime(start).TotalMicroseconds;
                bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
            }

            Array.Sort(times);
            var frame = running.Backend.Frame;
            Console.WriteLine(
                $"A frame of day {Days} {when}: {times[Frames / 2]:0} µs, 99 of 100 below {times[Frames * 99 / 100]:0} µs "
                    + $"(limit 2000 µs); {frame.Vertices.Length / 4} quads in {frame.Batches.Count} draw calls; "
                    + $"{bytes.Count(count => count > 0)} of {Frames} frames allocate, {bytes.Sum()} bytes in all, at most {bytes.Max()}");
        }
    }
}
