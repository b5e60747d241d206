using Tormelin.Tests;

namespace Tormelin.Scenes;

/// <summary>Random play for as long as is asked, with a report now and then and an eye on the memory.</summary>
internal static class LongRandomRun
{
    private const int ActionsPerReport = 500;

    /// <summary>Before this many reports the caches still fill.</summary>
    private const int ReportsToJudge = 20;

    private const double AllowedGrowth = 1.2;

    /// <returns>Whether the game held.</returns>
    public static bool Play(int actions, int? day, int seed, int actionsPerRestart, bool traces)
    {
        using var run = new RandomRun(day, seed) { ActionsPerRestart = actionsPerRestart, Trace = traces ? Console.WriteLine : null };
        List<long> megabytes = [];
        try
        {
            while (run.Actions < actions)
            {
                run.Play(Math.Min(ActionsPerReport, actions - run.Actions));
                megabytes.Add(GC.GetTotalMemory(forceFullCollection: true) >> 20);
                Console.WriteLine($"{run}, {megabytes[^1]} MB");
            }
        }
        catch (InvalidOperationException failure)
        {
            Console.WriteLine($"{failure.Message}{failure.InnerException}");
            return false;
        }

        Console.WriteLine($"Seen: {string.Join(' ', run.SeenWindows)}");
        if (megabytes.Count < ReportsToJudge)
            return true;

        int quarter = megabytes.Count / 4;
        double earlier = megabytes[quarter..(2 * quarter)].Average(), last = megabytes[^quarter..].Average();
        bool grows = last > earlier * AllowedGrowth;
        Console.WriteLine($"Memory {(grows ? "still grows" : "holds")}: {earlier:0} MB in the second quarter, {last:0} MB in the last.");
        return !grows;
    }
}
