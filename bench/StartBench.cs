using System.Diagnostics;
using Engine;
using Engine.Desktop;
using Tormelin;

namespace Bench;

/// <summary>How long the player waits for the first picture, and what it takes to keep it there.</summary>
internal static class StartBench
{
    public const string Child = "first-frame";

    private const int Starts = 5;

    public static void Run()
    {
        var times = new List<double>();
        string cost = "";
        for (int i = 0; i < Starts; i++)
        {
            var watch = Stopwatch.StartNew();
            using var game = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, Environment.ProcessPath!.EndsWith("dotnet", StringComparison.Ordinal) ? [typeof(StartBench).Assembly.Location, Child] : [Child]) { RedirectStandardOutput = true })!;
            cost = game.StandardOutput.ReadLine() ?? "";
            times.Add(watch.Elapsed.TotalSeconds);
            game.WaitForExit();
        }
        Console.WriteLine($"From start to first frame: {times.Order().ElementAt(Starts / 2):0.00} s (limit 1 s); {cost}");
    }

    public static void ShowFirstFrame()
    {
        var pictures = Task.Run(UiSkin.Prepare);
        using var backend = SdlBackend.Open("Benchmark", 1280, 720);
        pictures.Wait();
        var loop = new Loop(backend);
        Island.Open();
        loop.Step(0);
        using var self = Process.GetCurrentProcess();
        Console.WriteLine($"{self.TotalProcessorTime.TotalSeconds:0.00} s of CPU time, {self.WorkingSet64 >> 20} MB of memory, {GC.GetTotalMemory(forceFullCollection: true) >> 20} MB of them managed");
    }
}
