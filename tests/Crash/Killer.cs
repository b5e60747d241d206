using System.Diagnostics;
using System.Globalization;

namespace Crash;

/// <summary>Starts real processes, kills them at any moment and compares what they knew with what the next one loads.</summary>
/// <param name="mode">"full" fills the disk half of the time; "patient" lets the game save by itself.</param>
internal sealed class Killer(string mode)
{
    private readonly Lock counting = new();
    private int kills, loads, saves;
    private long worstLoss;

    public List<string> Faults { get; } = [];

    public override string ToString() =>
        $"{kills} kills; {loads} times a world was loaded; {saves} saves; at most {worstLoss} s of play lost; "
        + $"{Faults.Count} faults\n{string.Join('\n', Faults.Take(20))}";

    /// <param name="lanes">So many players at once, each with a folder of his own.</param>
    public void Run(int kills, int lanes) => Task.WaitAll(
        Enumerable.Range(0, lanes).Select(lane => Task.Factory.StartNew(
            () => RunLane((kills + lane) / lanes), CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default))
                .ToArray());

    private void RunLane(int starts)
    {
        string folder = Directory.CreateTempSubdirectory("crash").FullName;
        string ballast = Path.Combine(folder, "ballast");
        long saved = 0, played = 0;
        for (int start = 0; start <= starts; start++)
        {
            bool last = start == starts;
            File.Delete(ballast);
            using var process = Start(folder, mode == "patient" ? mode : "hasty");
            var life = mode == "patient"
                ? TimeSpan.FromSeconds(Random.Shared.Next(100))
                : TimeSpan.FromMilliseconds(Random.Shared.Next(100, 2500));
            // Every other game dies by what it has done since its first save, however slow the computer is.
            int deeds = mode != "patient" && !last && start % 2 == 1 ? Random.Shared.Next(5, 200) : -1;
            if (last || deeds > 0)
                life = TimeSpan.FromMinutes(1);
            using var death = new Timer(_ => process.Kill(), null, life, Timeout.InfiniteTimeSpan);
            bool isFilling = mode == "full" && !last, hasLived = false;
            while (process.StandardOutput.ReadLine() is { } line)
            {
                if (hasLived && --deeds == 0)
                    process.Kill();

                // The last line may be cut by the kill.
                if (line.Split(' ') is not [var word, var text] || !long.TryParse(text, CultureInfo.InvariantCulture, out long coins))
                {
                    if (line.StartsWith("fault", StringComparison.Ordinal))
                        Report(line);
                    continue;
                }

                if (word == "loaded")
                {
                    Compare(coins, saved, played);
                    (saved, played) = (coins, coins);
                    if (last)
                        process.Kill();
                }
                else if (word == "saved")
                {
                    hasLived = true;
                    saved = Math.Max(saved, coins);
                    lock (counting)
                        saves++;
                }
                else if (word == "played")
                {
                    played = Math.Max(played, coins);
                }

                if (isFilling && Random.Shared.Next(60) == 0)
                {
                    Fill(ballast);
                    (isFilling, hasLived) = (false, true);
                }
            }

            process.WaitForExit();
            lock (counting)
                kills += last ? 0 : 1;
        }

        Directory.Delete(folder, recursive: true);
    }

    private static Process Start(string folder, string manner) => Process.Start(
        new ProcessStartInfo("dotnet", ["exec", typeof(Killer).Assembly.Location, "play", folder, manner])
        {
            RedirectStandardOutput = true,
        })!;

    private static void Fill(string ballast)
    {
        try
        {
            using var file = File.Create(ballast, 1);
            while (true)
                file.Write(new byte[4096]);
        }
        catch (IOException)
        {
            // Now it is full.
        }
    }

    private void Compare(long loaded, long saved, long played)
    {
        lock (counting)
        {
            loads++;
            if (mode == "patient")
                worstLoss = Math.Max(worstLoss, played - loaded);
        }

        if (loaded < saved)
            Report($"{saved} coins were saved, {loaded} were loaded");
        if (mode == "patient" && played - loaded > 45)
            Report($"{played - loaded} s of play were lost");
    }

    private void Report(string fault)
    {
        lock (counting)
            Faults.Add(fault);
    }
}
