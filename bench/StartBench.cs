/*
 * Measures a cold start by launching this program again as a child process, five times in a row.
 * Run is the parent's side: it times the arrival of the child's output lines. ShowFirstFrame
 * writes them: one when the loading picture stands, one with the CPU time at the first playable
 * frame, one with the memory. Their number and order are a contract between the two methods, so
 * another line written in between would shift the measurements.
 */
using System.Diagnostics;
using Engine;
using Engine.Desktop;
using Tormelin;
using Vorn.Scenic;

namespace Bench;

/// <summary>How long the player waits for the loading picture and for his castle, and what it takes to keep them there.</summary>
internal static class StartBench
{
    public const string Child = "first-frame";

    private const int Starts = 5;

    /// <summary>In seconds. By then the loading picture has gone, the first window is open and the first citizens walk.</summary>
    private const double Settled = 4;

    public static void Run()
    {
        var (pictures, games) = (new List<double>(), new List<double>());
        string work = "", memory = "";
        for (int i = 0; i < Starts; i++)
        {
            // The clock starts before the process does, so loading the runtime counts as waiting
            // too.
            var watch = Stopwatch.StartNew();
            // Under the dotnet host the process path is the host itself, which needs the assembly
            // as its first argument. A program with its own executable takes the child's argument
            // alone.
            using var game = Process.Start(
                new ProcessStartInfo(Environment.ProcessPath!, Environment.ProcessPath!.EndsWith("dotnet", StringComparison.Ordinal)
                    ? [typeof(StartBench).Assembly.Location, Child]
                    : [Child])
                { RedirectStandardOutput = true })!;
            game.StandardOutput.ReadLine();
            pictures.Add(watch.Elapsed.TotalSeconds);
            // Work and memory are overwritten in every round, so the report shows those of the
            // last start, while the times are medians of all five.
            work = game.StandardOutput.ReadLine() ?? "";
            games.Add(watch.Elapsed.TotalSeconds);
            memory = game.StandardOutput.ReadLine() ?? "";
            game.WaitForExit();
            if (game.ExitCode != 0)
                throw new StartUpException("The game did not start: nothing was measured.");
        }
        Console.WriteLine(
            $"From start to the loading picture: {Middle(pictures):0.00} s (limit 1 s); "
                + $"to the first playable frame: {Middle(games):0.00} s (limit 3 s), at the first of "
                + $"{Starts} starts {games[0]:0.00} s; {work}");
        Console.WriteLine(memory);
    }

    public static void ShowFirstFrame()
    {
        StartProfile.Begin();
        string folder = Directory.CreateTempSubdirectory("tormelin").FullName;
        using (var context = new ScenicApplicationContext(folder, "Benchmark", GameVersion.Current))
        {
            ScenicBootstrap.RequireFiles();
            GameComponents.Register();
            // The pictures are prepared on another thread while the window opens. They are awaited
            // before the loop exists, and a failure there surfaces at that point.
            var pictures = Task.Run(UiSkin.Prepare);
            using var backend = SdlBackend.Open("Benchmark", 1280, 720);
            pictures.GetAwaiter().GetResult();
            var loop = new Loop(backend);
            var entry = Entry.Open(context, TimeProvider.System);
            var watch = Stopwatch.StartNew();
            loop.Step(0);
            Console.WriteLine("The loading picture is there.");
            while (!entry.Game.IsActive)
                Step();
            // One more step after the game has become active, so that a frame of the active game
            // is included in the time.
            Step();
            Console.WriteLine($"{Environment.CpuUsage.TotalTime.TotalSeconds:0.00} s of CPU time");

            long first = Settle();
            var camera = entry.Game.Mvc.Model.RequireProxy<ScenicViewProxy>().CameraManager.MainCamera;
            camera.OrthographicSize = camera.MaxOrthographicSize;
            long farthest = Settle();
            using var self = Process.GetCurrentProcess();
            // The shift by 20 turns bytes into MB. GetTotalMemory(true) collects garbage first and
            // is evaluated last, after the other figures have been taken.
            Console.WriteLine(
                $"Memory of a new game: {first} MB, seen from afar {farthest} MB (limit 600 MB), "
                    + $"peak {self.PeakWorkingSet64 >> 20} MB (limit 850 MB); {GC.GetTotalMemory(true) >> 20} MB managed");

            // Hands the loop the time by which it lags behind the clock: at 1.50 s on the watch
            // and 1.48 s in the loop, the step is 0.02 s.
            void Step() => loop.Step((float)(watch.Elapsed.TotalSeconds - loop.Time));

            long Settle()
            {
                // The end is fixed once, four seconds of loop time after the call.
                for (double end = loop.Time + Settled; loop.Time < end;)
                    Step();
                return Environment.WorkingSet >> 20;
            }
        }
        Directory.Delete(folder, recursive: true);
    }

    private static double Middle(List<double> times) => times.Order().ElementAt(times.Count / 2);
}
