using Engine;

namespace Bench;

/// <summary>
/// What the edges of the screen cost at rest: a new game's frames with them and without. The island allocates when something
/// happens on it, so the calmest round counts; every timer of the screen runs out several times in each.
/// </summary>
internal static class HudBench
{
    private const int Rounds = 5;

    public static void Run()
    {
        using var running = new RunningGame();
        while (SceneObject.Find("hud_base(Clone)") == null)
            running.Step();

        var hud = SceneObject.Find("hud_base(Clone)")!;
        foreach (bool isShown in (bool[])[true, false])
        {
            hud.SetActive(isShown);
            var calmest = Enumerable.Range(0, Rounds).Select(_ => Measure(running)).MinBy(watch => watch.AllocatedPerFrame)!;
            Console.WriteLine($"{calmest.Median(0) / 1000,5:0.00} ms a frame, {calmest.AllocatedPerFrame * Stopwatches.Frames:0} bytes "
                + $"allocated in {Stopwatches.Frames} frames: {(isShown ? "with" : "without")} the buttons and counters");
        }
    }

    private static Stopwatches Measure(RunningGame running)
    {
        var watch = new Stopwatches(1);
        watch.Run(() =>
        {
            running.Step();
            watch.Lap(0);
        });
        return watch;
    }
}
